import { catchError, concatMap, defer, EMPTY, repeat, Subject, takeUntil, timeout } from 'rxjs'
import { MINUTE } from '@/core/utilities/duration'

const actions$ = new Subject<() => Promise<unknown>>()
const stopped$ = new Subject<void>()

actions$
  .pipe(
    concatMap((act) =>
      defer(act).pipe(
        timeout(MINUTE),
        catchError(() => EMPTY),
      ),
    ),
    takeUntil(stopped$),
    repeat(),
  )
  .subscribe()

/** Does one thing after the other. What fails, or never ends, doesn't hold up the rest. */
export const ItemsQueue = {
  push: (action: () => Promise<unknown>) => actions$.next(action),
  stop: () => stopped$.next(),
}
