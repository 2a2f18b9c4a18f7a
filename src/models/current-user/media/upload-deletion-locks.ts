import { defer, finalize, first, type Observable, Subject, startWith, switchMap } from 'rxjs'
import { MediaType } from '@/core/enums'

/**
 * A deletion tells the back end which files remain, so it would also delete a file that arrives at that moment. Hence
 * uploads and deletions wait for each other. Uploads run side by side.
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
