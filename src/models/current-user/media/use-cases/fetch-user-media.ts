import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import { CurrentUserErrors } from '../../current-user-state'
import { isThumbnail } from '../media-calls'
import { makeThumbnail, readMedia, showMedia } from '../media-list'

/** Reads the photos and videos, and sees to it that one of them stands for the user. */
export const { action: fetchUserMediaAction } = createUseCase(
  'current-user.fetch-user-media',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const files = await readMedia(work)
    showMedia(work, files)
    const [newest] = files
    if (newest && !files.some(isThumbnail)) await makeThumbnail(work, newest)
    else work.deps.setError(work.label, { error: CurrentUserErrors.UserLoaded })
  }),
)
