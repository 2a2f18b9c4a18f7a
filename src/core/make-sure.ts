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

/** An answer that takes longer may be lost. */
const PATIENCE = 5 * SECOND

interface Deed<Answer, Trace> {
  write: (me: string) => ObservableInput<Answer>
  /** Asks the server for what the write would have left there. Whatever counts as true says that it is done. */
  look: (me: string) => ObservableInput<Trace>
  /** What says so without being asked, such as the server's own events. */
  heard$?: Observable<Trace>
  /** Tells the failures that need no look: the server says itself that it isn't done. */
  isClear?: (error: unknown) => boolean
  /** It takes as long as it takes, as uploads do: nothing is looked up before it has failed. */
  isSlow?: boolean
  /** When to try again. */
  retry?: RetryStrategy
}

const silently = <T>(look$: Observable<T>) => look$.pipe(catchError(() => EMPTY))

/**
 * A write may be done although its answer got lost. So it is looked whether it is, as soon as the answer is late, and
 * before it is sent again or told as failed:
 *
 *     await makeSure(work, {
 *       write: () => deps.apiUpdateMessage({ messageId, text }),
 *       look: async () => (await readMessage(messageId))?.text === text,
 *     })
 *
 * Gives the answer, or what was found or heard in its place. It fails as the write did, when that isn't done or nobody
 * can tell. `write` keeps a time limit of its own.
 */
export const makeSure = <Answer, Trace>(
  { request }: Pick<Work<unknown>, 'request'>,
  { write, look, heard$ = NEVER, isClear = () => false, isSlow, retry }: Deed<Answer, Trace>,
) => {
  let isInDoubt = false

  return request((me) => {
    const found$ = defer(() => look(me)).pipe(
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
    return merge(heard$.pipe(filter(Boolean)), concat(isInDoubt ? found$ : EMPTY, written$)).pipe(take(1))
  }, retry)
}
