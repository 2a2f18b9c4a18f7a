import { defer, filter, finalize, type MonoTypeOperatorFunction, type Observable, type ObservableInput } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { isServerRefusal } from '@/core/errors'
import { makeSure } from '@/core/make-sure'
import type { Work } from '@/core/work'

let isRunning = false

/** Marks the time in which the back end may be making an account. A request always ends, so this does, too. */
export const runSignUpStep = <T>(answer: () => ObservableInput<T>): Observable<T> =>
  defer(() => {
    isRunning = true
    return answer()
  }).pipe(
    finalize(() => {
      isRunning = false
    }),
  )

/** A second press would find the account that the first one is making, and take it for somebody else's. */
export const ignoreSimultaneousSignUps = <T>(): MonoTypeOperatorFunction<T> => filter(() => !isRunning)

interface Account<T> {
  create: () => Observable<T>
  /** Opens it, if it is there. It keeps a time limit of its own. */
  find: () => Observable<T>
}

/** Nobody looks at a spinner for a minute because an answer got lost, nor hears of a failure when the account is there. */
export const createAccount = <T>({ request }: Pick<Work<unknown>, 'request'>, { create, find }: Account<T>) =>
  makeSure(
    { request: (call, retry) => request((me) => runSignUpStep(() => call(me)), retry) },
    { write: () => create().pipe(withNetworkTimeout()), look: find, isClear: isServerRefusal },
  )
