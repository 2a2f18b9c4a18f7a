import { MediaTag } from '@/core/enums'
import { createUseCase } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import { callsFor, isThumbnail } from '../media-calls'
import { makeThumbnail, readMedia, showMedia } from '../media-list'

interface Payload {
  basename: string
  /** A MIME type. */
  mediaType: string
}

/** Lets another file stand for the user. The old one steps back last, so that there is always one. */
export const { action: updateThumbnailAction } = createUseCase(
  'current-user.update-thumbnail',
  inOrder(async ({ basename, mediaType }: Payload, work: Work<CurrentUserDeps>) => {
    const { deps, request } = work
    const before = deps.getState().user.media.filter((file) => isThumbnail(file) && file.basename !== basename)
    await makeThumbnail(work, { basename, mediatype: mediaType })
    for (const file of before) {
      await request((me) => callsFor(deps, file).untag(me, file.basename, MediaTag.Thumbnail))
    }
    showMedia(work, await readMedia(work))
  }),
)
