import { concatMap, of } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { MediaTag } from '@/core/enums'
import { isServerRefusal } from '@/core/errors'
import { createUseCase } from '@/core/framework'
import { retryForHalfMinute } from '@/core/retries'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import type { MediaFile } from '../../current-user-state'
import { fetchAllFiles, fetchMedia, filesGettingThumbnailTag, replaceMedia, setThumbnail } from '../media-list'
import { getRequestsForMediaType, isThumbnail } from '../media-requests'

interface Payload {
  basename: string
  /** A MIME type. */
  mediaType: string
}

/** The last one with the mark keeps it: the user may have chosen it again meanwhile, on another phone. */
const unmark = ({ basename, mediatype }: MediaFile, { deps, request }: Work<CurrentUserDeps>) =>
  request((me) =>
    fetchAllFiles(me, deps).pipe(
      concatMap((files) => {
        const marked = files.filter(isThumbnail)
        if (marked.length < 2 || !marked.some((file) => file.basename === basename)) return of(undefined)
        return getRequestsForMediaType(deps, { mediatype })
          .untag(me, basename, MediaTag.Thumbnail)
          .pipe(withNetworkTimeout())
      }),
    ),
  )

/** Another phone may have chosen one, of which this one hasn't heard. It steps back, too. */
const addChosenElsewhere = async ({ deps, label, request }: Work<CurrentUserDeps>) => {
  const files = await request((me) => fetchAllFiles(me, deps), retryForHalfMinute)
  const { thumbnail, formerThumbnails = [] } = deps.getState().user
  const known = [thumbnail, ...formerThumbnails.map(({ basename }) => basename), ...filesGettingThumbnailTag]
  const others = files.filter((file) => isThumbnail(file) && !known.includes(file.basename))
  deps.update(label, { formerThumbnails: [...formerThumbnails, ...others] })
  deps.persist()
}

/** As long as two files have the mark, others see the old one. What can't be done now is done later. */
export const { action: removeFormerThumbnailTagsAction } = createUseCase(
  'current-user.unmark-former-thumbnails',
  inOrder(async (choice: { isNew: true } | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const former = () => deps.getState().user.formerThumbnails ?? []
    if (choice) await addChosenElsewhere(work)
    for (const file of former()) {
      if (!former().includes(file)) continue // chosen again
      const isSettled = await unmark(file, work).then(() => true, isServerRefusal)
      // Chosen again meanwhile, and nobody knows which of the two requests came first.
      if (deps.getState().user.thumbnail === file.basename) await setThumbnail(work, file)
      if (!isSettled) break
      deps.update(label, { formerThumbnails: former().filter((left) => left !== file) })
      deps.persist()
    }
    replaceMedia(work, await fetchMedia(work))
  }),
)

/** Lets another file stand for the user. The old one steps back last, so that there is always one; nobody waits for that. */
export const { action: updateThumbnailAction } = createUseCase(
  'current-user.update-thumbnail',
  inOrder(async ({ basename, mediaType }: Payload, work: Work<CurrentUserDeps>) => {
    await setThumbnail(work, { basename, mediatype: mediaType })
    removeFormerThumbnailTagsAction({ isNew: true })
  }),
)
