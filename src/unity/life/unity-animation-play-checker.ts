import { context } from '@/context'
import { PreloadAnimations as Packs } from '@/core/enums'
import { LoadState } from '@/core/framework'
import { MobileToUnityTotems } from '@/engine/looks'
import { Gestures, OverrideReactions, Reactions } from '@/engine/messages'

/** The packs of animations, from small to large. Each pack contains all animations of the previous pack. */
const packs = [Packs.Trimmed, Packs.FirstLevelAnimations, Packs.HappyAnimations, Packs.BaseAnimations]

/** For each animation, the smallest pack that contains it. */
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
  /** Whether the user's totem has loaded a pack with this animation. */
  canRunAnimation(name: keyof typeof firstPacks) {
    const { totemId } = context.currentUser.selectors.totem
    const animations = totemId && context.unity.selectors.totemData[MobileToUnityTotems[totemId]]?.animations
    return packs
      .slice(packs.indexOf(firstPacks[name]))
      .some((pack) => animations?.[pack]?.loadState === LoadState.Fulfilled)
  },
}
