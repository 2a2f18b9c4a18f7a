import { MediaTag } from '@/core/enums'
import { isRefusal } from '@/core/errors'
import { createUseCase } from '@/core/framework'
import { whileSomebodyWaits } from '@/core/tries'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import { callsFor } from '../media-calls'
import { makeThumbnail, readMedia, showMedia } from '../media-list'

interface Payload {
  basename: string
  /** A MIME type. */
  mediaType: string
}

/** As long as two files have the mark, others see the old one. */
const unmarkFormer = async ({ deps, label, request }: Work<CurrentUserDeps>) => {
  const former = () => deps.getState().user.formerThumbnails ?? []
  for (const file of former()) {
    try {
      await request((me) => callsFor(deps, file).untag(me, file.basename, MediaTag.Thumbnail), whileSomebodyWaits)
    } catch (error) {
      if (!isRefusal(error)) return // it is done later
    }
    deps.update(label, { formerThumbnails: former().filter((left) => left !== file) })
    deps.persist()
  }
}

/**
 * Lets another file stand for the user. The old one steps back last, so that there is always one. Without a choice it
 * does what is left of that.
 */
export const { action: updateThumbnailAction } = createUseCase(
  'current-user.update-thumbnail',
  inOrder(async (chosen: Payload | void, work: Work<CurrentUserDeps>) => {
    if (chosen) await makeThumbnail(work, { basename: chosen.basename, mediatype: chosen.mediaType })
    await unmarkFormer(work)
    showMedia(work, await readMedia(work))
  }),
)
