import { send } from './frames'
import { countDeed } from './progress'
import type { User } from './user'
import type { World } from './world'

const CHECK_TAKES = 5000

export type Verification = 'verified' | 'in-progress' | 'required' | 'resend'

/** A selfie is looked at after a moment, and always accepted, when the world is lively. */
export const setVerification = (world: World, user: User, state: Verification) => {
  user.verification = [state]
  user.isVerified = state === 'verified'
  send(world, user.id, 'event.users.tags.verification.replaced', { tags: [state] })
  // The badge wants 5 of them, though a profile is verified once.
  if (state === 'verified') countDeed(world, user, 'verify', 5)
  if (state === 'in-progress' && world.isLively) {
    world.later(CHECK_TAKES, () => setVerification(world, user, 'verified'))
  }
}
