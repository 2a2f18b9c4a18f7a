import { catchError, concatMap, defer, EMPTY, repeat, Subject, takeUntil, timeout } from 'rxjs'
import { MINUTE } from '@/core/utilities/duration'

type Action = () => Promise<unknown>

const actions$ = new Subject<Action>()
const stopped$ = new Subject<void>()

/** What fails, or never ends, doesn't hold up the rest. */
const run = (action: Action) =>
  defer(action).pipe(
    timeout(MINUTE),
    catchError(() => EMPTY),
  )
actions$.pipe(concatMap(run), takeUntil(stopped$), repeat()).subscribe()

/** For changes of the room that have to wait for each other. So far none does. */
export const ItemsQueue = {
  push: (action: Action) => actions$.next(action),
  stop: () => stopped$.next(),
}
