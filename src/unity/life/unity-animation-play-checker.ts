import { context } from '@/context'
import { PreloadAnimations as Packs } from '@/core/enums'
import { LoadState } from '@/core/framework'
import { MobileToUnityTotems } from '@/engine/looks'
import { Gestures, OverrideReactions, Reactions } from '@/engine/messages'

/** Each pack has all of the one before it. */
const packs = [Packs.Trimmed, Packs.FirstLevelAnimations, Packs.HappyAnimations, Packs.BaseAnimations]

/** The first pack that has an animation. */
const firstPacks = {
  [Reactions.MoodRaised]: Packs.FirstLevelAnimations,
  [Reactions.DancingChicken]: Packs.HappyAnimations,
  [Reactions.DancingHiphop1]: Packs.FirstLevelAnimations,
  [Reactions.DancingHiphop2]: Packs.HappyAnimations,
  [Reactions.DancingMaraschinoStep]: Packs.HappyAnimations,
  [Reactions.DancingTwist]: Packs.HappyAnimations,
  [Reactions.DancingYmca]: Packs.HappyAnimations,
  [Reactions.Defeated]: Packs.Trimmed,
  [Reactions.Boredom]: Packs.BaseAnimations,
  [Reactions.Sadness]: Packs.BaseAnimations,
  [OverrideReactions.ListenToMusic]: Packs.FirstLevelAnimations,
  [OverrideReactions.Jumping]: Packs.FirstLevelAnimations,
  [OverrideReactions.Kiss]: Packs.FirstLevelAnimations,
  [Gestures.Waving]: Packs.FirstLevelAnimations,
  [Gestures.Stop]: Packs.FirstLevelAnimations,
}

export const UnityAnimationPlayChecker = {
  /** Whether the user's totem has learnt it. */
  canRunAnimation(name: keyof typeof firstPacks) {
    const { totemId } = context.currentUser.selectors.totem
    const animations = totemId && context.unity.selectors.totemData[MobileToUnityTotems[totemId]]?.animations
    return packs
      .slice(packs.indexOf(firstPacks[name]))
      .some((pack) => animations?.[pack]?.loadState === LoadState.Fulfilled)
  },
}
