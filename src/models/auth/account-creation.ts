import { defer, filter, finalize, type MonoTypeOperatorFunction, type Observable } from 'rxjs'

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
