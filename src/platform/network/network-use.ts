import { BehaviorSubject, defer, finalize, NEVER, type Observable, switchMap, take, timer } from 'rxjs'

/** One answer often leads to the next request. */
const PAUSE = 300

const waitedFor$ = new BehaviorSubject(0)

/** Marks what somebody waits for, so that what can come later leaves the connection to it. */
export const markUrgentRequest = <T>(load$: Observable<T>): Observable<T> =>
  defer(() => {
    waitedFor$.next(waitedFor$.value + 1)
    return load$.pipe(finalize(() => waitedFor$.next(waitedFor$.value - 1)))
  })

/** Emits once nobody has waited for anything for a moment. */
export const networkIdle$ = waitedFor$.pipe(
  switchMap((count) => (count > 0 ? NEVER : timer(PAUSE))),
  take(1),
)
