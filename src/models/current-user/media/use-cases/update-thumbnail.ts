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
  /** The file's MIME type, such as "image/jpeg". */
  mediaType: string
}

/**
 * Removes a file's "thumbnail" tag. If no other file has this tag, the tag stays, because the user has chosen this file
 * on another phone.
 */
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

/**
 * Adds profile pictures that the user has chosen on other phones to `formerThumbnails`, so that they lose their
 * "thumbnail" tag, too.
 */
const addChosenElsewhere = async ({ deps, label, request }: Work<CurrentUserDeps>) => {
  const files = await request((me) => fetchAllFiles(me, deps), retryForHalfMinute)
  const { thumbnail, formerThumbnails = [] } = deps.getState().user
  const known = [thumbnail, ...formerThumbnails.map(({ basename }) => basename), ...filesGettingThumbnailTag]
  const others = files.filter((file) => isThumbnail(file) && !known.includes(file.basename))
  deps.update(label, { formerThumbnails: [...formerThumbnails, ...others] })
  deps.persist()
}

/**
 * Removes the "thumbnail" tag of previous profile pictures, so that other people see only the new one. After a failure,
 * `retryPendingEdits` runs this again.
 */
export const { action: removeFormerThumbnailTagsAction } = createUseCase(
  'current-user.unmark-former-thumbnails',
  inOrder(async (choice: { isNew: true } | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const former = () => deps.getState().user.formerThumbnails ?? []
    if (choice) await addChosenElsewhere(work)
    for (const file of former()) {
      if (!former().includes(file)) continue // skips the file, because the user has chosen it again
      const isSettled = await unmark(file, work).then(() => true, isServerRefusal)
      // If the user has chosen this file again, sets its tag again, because the server may have removed the tag.
      if (deps.getState().user.thumbnail === file.basename) await setThumbnail(work, file)
      if (!isSettled) break
      deps.update(label, { formerThumbnails: former().filter((left) => left !== file) })
      deps.persist()
    }
    replaceMedia(work, await fetchMedia(work))
  }),
)

/**
 * Changes the profile picture. The old picture loses its "thumbnail" tag afterwards, so that there is always a profile
 * picture.
 */
export const { action: updateThumbnailAction } = createUseCase(
  'current-user.update-thumbnail',
  inOrder(async ({ basename, mediaType }: Payload, work: Work<CurrentUserDeps>) => {
    await setThumbnail(work, { basename, mediatype: mediaType })
    removeFormerThumbnailTagsAction({ isNew: true })
  }),
)
