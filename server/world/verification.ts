import { countUserAction } from './progress'
import { sendServerEvent } from './server-events'
import type { User } from './user'
import type { World } from './world'

const CHECK_TAKES = 5000

export type VerificationState = 'verified' | 'in-progress' | 'required' | 'resend'

/** A selfie is looked at after a moment, and always accepted, when the world is lively. */
export const setVerification = (world: World, user: User, state: VerificationState) => {
  user.verification = [state]
  user.isVerified = state === 'verified'
  sendServerEvent(world, user.id, 'event.users.tags.verification.replaced', { tags: [state] })
  // The badge wants 5 of them, though a profile is verified once.
  if (state === 'verified') countUserAction(world, user, 'verify', 5)
  if (state === 'in-progress' && world.isLively) {
    world.later(CHECK_TAKES, () => setVerification(world, user, 'verified'))
  }
}
