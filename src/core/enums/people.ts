/** One person's relation to another. */
export enum UserEventType {
  Contact = 'message',
  Like = 'like.user',
  MyLike = 'my.like.user',
  Match = 'match',
  Star = 'star',
}

/** `Scam` marks an account that is blocked for its age. */
export enum UserTagType {
  Blocked = 'blocked',
  Hidden = 'hidden',
  Boost = 'boost',
  IsPromoter = 'dialogs.streams.promoter',
  IsStreamer = 'dialogs.messages.promoter',
  FreeCheersAvaliable = 'cheers.onboarding',
  Customer = 'customer',
  IsOnboardingGranted = 'credits.accounts.onboarding.granted',
  EmailConfirmed = 'email.confirmed',
  SwipeCoinsGranted = 'credits.accounts.onboading.swipecoins.granted',
  Scam = 'scam',
  Like = 'like',
  Dislike = 'dislike',
}

export enum UserPersonalTagType {
  Superlike = 'superlike',
}

/** Tags through which the back end switches features on for a person. */
export enum ExperimentTags {
  Unity = 'unity.enabled',
  DailyRewards = 'rewards.daily',
  PerfectMatch = 'ideal.match',
  Icebreakers = 'icebreakers',
  NewStars = 'new.stars',
  TotemStateDisabled = 'totem.state.disabled',
  TotemStateLevel2 = 'totem.state.level2',
  TotemCustomization = 'totem.outfits',
}

/** The state of the photo verification. */
export enum VerificationTag {
  Verified = 'verified',
  InProgress = 'in-progress',
  Required = 'required',
  Resend = 'resend',
}

/** The animation sets of a 3D character. */
export enum PreloadAnimations {
  Trimmed = 'Trimmed',
  FirstLevelAnimations = 'FirstLevelAnimations',
  HappyAnimations = 'HappyAnimations',
  BaseAnimations = 'BaseAnimations',
}
