import { BehaviorSubject, defer, finalize, NEVER, type Observable, switchMap, take, timer } from 'rxjs'

/** In ms. The network counts as idle after this pause, because a response often leads to the next request. */
const PAUSE = 300

const waitedFor$ = new BehaviorSubject(0)

/** Marks a request as urgent. Until the request ends, `preloadImages` starts no downloads. */
export const markUrgentRequest = <T>(load$: Observable<T>): Observable<T> =>
  defer(() => {
    waitedFor$.next(waitedFor$.value + 1)
    return load$.pipe(finalize(() => waitedFor$.next(waitedFor$.value - 1)))
  })

/** Emits once, when no urgent request has run for a moment. `markUrgentRequest` marks urgent requests. */
export const networkIdle$ = waitedFor$.pipe(
  switchMap((count) => (count > 0 ? NEVER : timer(PAUSE))),
  take(1),
)
