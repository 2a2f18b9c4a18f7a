import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import { CurrentUserErrors } from '../../current-user-state'
import { fetchMedia, replaceMedia, setThumbnail } from '../media-list'
import { isThumbnail } from '../media-requests'

/** Fetches the photos and videos. If there is no profile picture, the newest file becomes the profile picture. */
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
