import { BehaviorSubject, Subject } from 'rxjs'
import { createBufferedStream } from '@/core/buffered-stream'

/**
 * Streams about the session and the account. Other modules subscribe to them, so the auth model doesn't have to import
 * these modules.
 */

interface SignOut {
  userId: string
  streamingJWT: string
  /**
   * Set if another user signs in after the previous session was lost. The stored quiz answers belong to the new user.
   */
  hasSuccessor?: true
}

/**
 * Emits when the user signs out or the session token is refused. Requests that start at this time still contain the
 * token. Also emits if another user signs in after the previous session was lost.
 */
export const signedOut$ = new Subject<SignOut>()

/** Emits at a sign-in, but not at a launch or sign-up. The quiz model then removes the quiz answers from this phone. */
export const signedInToExistingAccount$ = new Subject<void>()

/** Emits when the session token is refused. */
export const sessionRefused$ = new Subject<void>()

/** Whether the account is being deleted. During the deletion, the user sees no message that the session has ended. */
export const isAccountBeingDeleted$ = new BehaviorSubject(false)

/**
 * Whether the e-mail address is being changed. The notice that the new address isn't confirmed waits until the change
 * has ended.
 */
export const isEmailChanging$ = new BehaviorSubject(false)

/** Emits when the e-mail address was changed. A notice then informs the user. */
export const emailChanged$ = createBufferedStream()
export const passwordChanged$ = createBufferedStream()
