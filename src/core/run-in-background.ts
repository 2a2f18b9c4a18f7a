import { defer, EMPTY, mergeMap, Observable, Subject, takeUntil, timer } from 'rxjs'

/** Phones and browsers send no more to a host at a time: all others would stand in a queue that lets nobody pass. */
const MOST_AT_ONCE = 5
/** One that gets no answer doesn't hold the others up. */
const LONGEST_TURN = 8000

const turns$ = new Subject<Observable<unknown>>()
turns$.pipe(mergeMap((turn$) => turn$, MOST_AT_ONCE)).subscribe()

/** A few at a time, so that what somebody opens meanwhile is asked for at once, also far from the next antenna. */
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
