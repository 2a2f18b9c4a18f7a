import {
  catchError,
  concat,
  defaultIfEmpty,
  defer,
  EMPTY,
  filter,
  map,
  merge,
  NEVER,
  type Observable,
  type ObservableInput,
  of,
  repeat,
  startWith,
  switchAll,
  switchMap,
  take,
  tap,
  throwIfEmpty,
  timer,
} from 'rxjs'
import type { RetryStrategy } from './framework'
import { SECOND } from './utilities/duration'
import type { Work } from './work'

/**
 * In ms. If a write has no response after this time, `check` asks the server whether the write is done. This is also
 * the pause between two checks.
 */
const PATIENCE = 5 * SECOND

interface CheckedWrite<Answer, Result> {
  write: (me: string) => ObservableInput<Answer>
  /** Checks on the server whether the write is done. Any truthy result means that the write is done. */
  check: (me: string) => ObservableInput<Result>
  /** Emits a truthy value if something else shows that the write is done, such as a server event. */
  confirmed$?: Observable<Result>
  /** Whether an error proves that the write isn't done. In this case, `check` isn't called. */
  isClear?: (error: unknown) => boolean
  /** Whether the write may take long, such as an upload. If true, `check` is only called after a failure. */
  isSlow?: boolean
  retry?: RetryStrategy
}

const silently = <T>(check$: Observable<T>) => check$.pipe(catchError(() => EMPTY))

/**
 * Sends a write. If the response is late or lost, `check` finds out whether the server has done the write:
 *
 *     await makeSure(work, {
 *       write: () => deps.apiUpdateMessage({ messageId, text }),
 *       check: async () => (await fetchMessage(messageId))?.text === text,
 *     })
 *
 * Resolves with the response, or with the first truthy value from `check` or `confirmed$`. Rejects if the write fails
 * and `check` doesn't find it on the server. `write` needs its own time limit.
 */
export const makeSure = <Answer, Result>(
  { request }: Pick<Work<unknown>, 'request'>,
  { write, check, confirmed$ = NEVER, isClear = () => false, isSlow, retry }: CheckedWrite<Answer, Result>,
) => {
  let isInDoubt = false

  return request((me) => {
    const found$ = defer(() => check(me)).pipe(
      take(1),
      tap(() => {
        isInDoubt = false
      }),
      filter(Boolean),
    )
    const foundMeanwhile$ = timer(PATIENCE).pipe(switchMap(() => found$.pipe(silently, repeat({ delay: PATIENCE }))))
    const foundAfter = (error: unknown) => {
      if (isClear(error)) throw error
      isInDoubt = true
      return found$.pipe(
        silently,
        throwIfEmpty(() => error),
      )
    }
    const written$ = defer(() => write(me)).pipe(
      defaultIfEmpty(undefined as Answer),
      take(1),
      map((answer) => of(answer)),
      catchError((error) => of(foundAfter(error))),
      startWith(isSlow ? NEVER : foundMeanwhile$),
      switchAll(),
    )
    return merge(confirmed$.pipe(filter(Boolean)), concat(isInDoubt ? found$ : EMPTY, written$)).pipe(take(1))
  }, retry)
}
