import { defer, filter, finalize, type MonoTypeOperatorFunction, type Observable, retryWhen } from 'rxjs'
import { onceMoreUnanswered } from '@/core/framework'
import { inTime } from '@/models/catalogue/in-time'

let isRunning = false

/** Marks the time in which the back end may be making an account. A request always ends, so this does, too. */
export const whileCreating = <T>(answer$: Observable<T>): Observable<T> =>
  defer(() => {
    isRunning = true
    return answer$
  }).pipe(
    finalize(() => {
      isRunning = false
    }),
  )

/** A second press would find the account that the first one is making, and take it for somebody else's. */
export const unlessCreating = <T>(): MonoTypeOperatorFunction<T> => filter(() => !isRunning)

/** Nobody looks at a spinner for a minute because an answer got lost: the account may be there already. */
export const despiteLosses = <T>(creation$: Observable<T>) => creation$.pipe(inTime(), retryWhen(onceMoreUnanswered))
