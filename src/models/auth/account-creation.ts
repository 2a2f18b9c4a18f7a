import { defer, filter, finalize, type MonoTypeOperatorFunction, type Observable, type ObservableInput } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { isServerRefusal } from '@/core/errors'
import { makeSure } from '@/core/make-sure'
import type { Work } from '@/core/work'

let isRunning = false

/** Runs a step of a sign-up. During this step, `ignoreSimultaneousSignUps` ignores other sign-ups. */
export const runSignUpStep = <T>(answer: () => ObservableInput<T>): Observable<T> =>
  defer(() => {
    isRunning = true
    return answer()
  }).pipe(
    finalize(() => {
      isRunning = false
    }),
  )

/**
 * Ignores a sign-up during a step of another one. The second sign-up could mistake the new account for an older one.
 */
export const ignoreSimultaneousSignUps = <T>(): MonoTypeOperatorFunction<T> => filter(() => !isRunning)

interface Account<T> {
  create: () => Observable<T>
  /** Signs in, to check whether the account exists. Add a time limit to this request. */
  find: () => Observable<T>
}

/** Creates an account. If the response is late or lost, `find` checks whether the account exists. */
export const createAccount = <T>({ request }: Pick<Work<unknown>, 'request'>, { create, find }: Account<T>) =>
  makeSure(
    { request: (call, retry) => request((me) => runSignUpStep(() => call(me)), retry) },
    { write: () => create().pipe(withNetworkTimeout()), check: find, isClear: isServerRefusal },
  )
