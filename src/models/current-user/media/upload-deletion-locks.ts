import { defer, finalize, first, type Observable, Subject, startWith, switchMap } from 'rxjs'
import { MediaType } from '@/core/enums'

/**
 * Makes uploads and deletions wait for each other. A deletion sends the list of files to keep, so the server would also
 * delete a file that is just being uploaded.
 */
const createMediaLock = () => {
  const running = { uploads: 0, deletions: 0 }
  const ended$ = new Subject<void>()

  const after =
    (others: keyof typeof running, mine: keyof typeof running) =>
    <T>(work$: Observable<T>) =>
      defer(() =>
        ended$.pipe(
          startWith(undefined),
          first(() => running[others] === 0),
          switchMap(() => {
            running[mine] += 1
            return work$.pipe(
              finalize(() => {
                running[mine] -= 1
                ended$.next()
              }),
            )
          }),
        ),
      )

  return { upload: after('deletions', 'uploads'), deletion: after('uploads', 'deletions') }
}

export const uploadDeletionLocks = { [MediaType.Photo]: createMediaLock(), [MediaType.Video]: createMediaLock() }
