import { countUserAction } from './progress'
import { sendServerEvent } from './server-events'
import type { User } from './user'
import type { World } from './world'

const CHECK_TAKES = 5000

export type VerificationState = 'verified' | 'in-progress' | 'required' | 'resend'

/** Sets the state of a profile's verification. If `isLively` is set, every selfie is accepted after 5 seconds. */
export const setVerification = (world: World, user: User, state: VerificationState) => {
  user.verification = [state]
  user.isVerified = state === 'verified'
  sendServerEvent(world, user.id, 'event.users.tags.verification.replaced', { tags: [state] })
  // Counts the verification five times, because the badge for it needs the count 5.
  if (state === 'verified') countUserAction(world, user, 'verify', 5)
  if (state === 'in-progress' && world.isLively) {
    world.later(CHECK_TAKES, () => setVerification(world, user, 'verified'))
  }
}
