import { defer, filter, finalize, type MonoTypeOperatorFunction, type Observable, timeout } from 'rxjs'
import { config } from '@/core/configuration'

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

/**
 * Nobody looks at a spinner for a minute because an answer got lost. Sent anew, the request finds the account that the
 * first one has made. Where all answers take long, that one may take its time.
 */
export const despiteLoss = <T>(creation$: Observable<T>) =>
  creation$.pipe(timeout({ first: config.config.networkTimeout, with: () => creation$ }))
