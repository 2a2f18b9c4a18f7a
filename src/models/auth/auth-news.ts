import { BehaviorSubject, Subject } from 'rxjs'
import { createBufferedStream } from '@/core/buffered-stream'

/**
 * What happens to the session, for whoever has to do something about it: notices, pushes, navigation, the quiz.
 * They listen themselves, because none of them can be imported here.
 */

interface SignOut {
  userId: string
  streamingJWT: string
  /** The session was lost before, and somebody else is signing in: the quiz answered since is theirs. */
  hasSuccessor?: true
}

/** Comes while requests still carry the session that ends. */
export const signedOut$ = new Subject<SignOut>()

/** Somebody signs in to an account of theirs. What a visitor answered on this phone isn't about them. */
export const signedInToExistingAccount$ = new Subject<void>()

/** The back end no longer takes the stored session. */
export const sessionRefused$ = new Subject<void>()

/** Whoever has their account deleted needn't be told that its session has ended. */
export const isAccountBeingDeleted$ = new BehaviorSubject(false)

/** The back end may tell what follows from a new address before it says that the address is taken over. */
export const isEmailChanging$ = new BehaviorSubject(false)

/** These are for the person. */
export const emailChanged$ = createBufferedStream()
export const passwordChanged$ = createBufferedStream()
