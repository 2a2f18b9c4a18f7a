/** How the user is connected with another person. `Contact` is a chat, and `Star` is a suggested person. */
export enum UserEventType {
  Contact = 'message',
  Like = 'like.user',
  MyLike = 'my.like.user',
  Match = 'match',
  Star = 'star',
}

/** `Scam` marks an account that is blocked because of the user's age. */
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

/** Tags by which the server enables features for a user. */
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

/** The sets of animations of a 3D totem. */
export enum PreloadAnimations {
  Trimmed = 'Trimmed',
  FirstLevelAnimations = 'FirstLevelAnimations',
  HappyAnimations = 'HappyAnimations',
  BaseAnimations = 'BaseAnimations',
}
