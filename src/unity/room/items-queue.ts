import { catchError, concatMap, defer, EMPTY, repeat, Subject, takeUntil, timeout } from 'rxjs'
import { MINUTE } from '@/core/utilities/duration'

type Action = () => Promise<unknown>

const actions$ = new Subject<Action>()
const stopped$ = new Subject<void>()

/** Runs an action. The next action also starts if this one fails, or takes longer than a minute. */
const run = (action: Action) =>
  defer(action).pipe(
    timeout(MINUTE),
    catchError(() => EMPTY),
  )
actions$.pipe(concatMap(run), takeUntil(stopped$), repeat()).subscribe()

/** Runs changes of the totem's room one after another. At present, nothing calls `push`. */
export const ItemsQueue = {
  push: (action: Action) => actions$.next(action),
  stop: () => stopped$.next(),
}
