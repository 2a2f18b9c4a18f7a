import { concatMap, EMPTY, map, type Observable, tap, timeout } from 'rxjs'
import { type Action, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { SECOND } from '@/core/utilities/duration'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import type { MediaFile } from '../../current-user-state'
import { fetchMedia, replaceMedia, setThumbnail } from '../media-list'
import { getFileMediaType, getRequestsForMediaType, isThumbnail } from '../media-requests'
import { uploadDeletionLocks } from '../upload-deletion-locks'

interface Payload {
  basename: string
}

/** In ms. If the server hasn't responded to a deletion after this time, the request is sent again. */
const PATIENCE = 8 * SECOND

/** Returns the names of the files to keep. Throws if a file has no name, because the server would delete that file. */
const namesOf = (files: MediaFile[]) => {
  if (files.some(({ basename }) => !basename)) throw new Error('A file has no name')
  return files.map(({ basename }) => basename)
}

const showLeaving = (deps: CurrentUserDeps, label: string, { basename }: Payload, _isLeaving: boolean) => {
  const { media } = deps.getState().user
  deps.update(label, { media: media.map((file) => (file.basename === basename ? { ...file, _isLeaving } : file)) })
}

/**
 * Deletes one file after another. The request contains the list of files to keep, and the server deletes all others. So
 * this fetches the newest list first.
 */
const deleteInOrder = inOrder(async ({ basename }: Payload, work: Work<CurrentUserDeps>) => {
  const { deps, label } = work
  const isDeleted = (file: MediaFile) => file.basename === basename
  const others = (files: MediaFile[]) => files.filter((file) => !isDeleted(file))
  const held = () => deps.getState().user.media.filter((file) => file.basename)
  const file = held().find(isDeleted)
  if (!file) return

  const { read, keepOnly } = getRequestsForMediaType(deps, file)
  const keepOthers = (me: string) =>
    read(me).pipe(concatMap((files) => (files.some(isDeleted) ? keepOnly(me, namesOf(others(files))) : EMPTY)))
  await makeSure(work, {
    write: (me) =>
      uploadDeletionLocks[getFileMediaType(file)].deletion(
        keepOthers(me).pipe(timeout({ first: PATIENCE, with: () => keepOthers(me) })),
      ),
    check: (me) => read(me).pipe(map((files) => !files.some(isDeleted))),
    isSlow: true,
  }).catch((error) => {
    showLeaving(deps, label, { basename }, false)
    throw error
  })
  replaceMedia(work, others(held()))

  const files = await fetchMedia(work)
  replaceMedia(work, files)
  const oldest = files.at(-1)
  if (oldest && !files.some(isThumbnail)) await setThumbnail(work, oldest)
})

/** Deletes a file. The file is marked as being deleted at once, even if other deletions run first. */
export const { action: deleteMediaAction } = createUseCase(
  'current-user.delete-media',
  (action$: Observable<Action<Payload>>, deps: CurrentUserDeps) =>
    deleteInOrder(action$.pipe(tap(({ type, payload }) => showLeaving(deps, type, payload, true))), deps),
)
