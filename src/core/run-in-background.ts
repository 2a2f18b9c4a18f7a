import { defer, EMPTY, mergeMap, Observable, Subject, takeUntil, timer } from 'rxjs'

/**
 * The maximum number of background requests at the same time. Slow ones don't count. Phones and browsers limit the
 * requests to each host, so more background requests would delay urgent ones.
 */
const MOST_AT_ONCE = 5
/** In ms. If a background request has no response after this time, the next one starts anyway. */
const LONGEST_TURN = 8000

const turns$ = new Subject<Observable<unknown>>()
turns$.pipe(mergeMap((turn$) => turn$, MOST_AT_ONCE)).subscribe()

/**
 * Runs a request in the background. Only a few background requests run at the same time, so that they don't delay
 * urgent requests.
 */
export const runInBackground = <T>(load$: Observable<T>) =>
  new Observable<T>((subscriber) => {
    const isOver$ = new Subject<void>()
    const turn$ = defer(() => {
      if (!subscriber.closed) subscriber.add(load$.subscribe(subscriber))
      return subscriber.closed ? EMPTY : timer(LONGEST_TURN).pipe(takeUntil(isOver$))
    })
    turns$.next(turn$)
    return () => isOver$.next()
  })
