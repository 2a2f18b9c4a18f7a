import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import { CurrentUserErrors } from '../../current-user-state'
import { fetchMedia, replaceMedia, setThumbnail } from '../media-list'
import { isThumbnail } from '../media-requests'

/** Reads the photos and videos, and sees to it that one of them stands for the user. */
export const { action: fetchUserMediaAction } = createUseCase(
  'current-user.fetch-user-media',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const files = await fetchMedia(work)
    replaceMedia(work, files)
    const [newest] = files
    if (newest && !files.some(isThumbnail)) await setThumbnail(work, newest)
    else work.deps.setError(work.label, { error: CurrentUserErrors.UserLoaded })
  }),
)
