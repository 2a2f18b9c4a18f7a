export enum ConsumableCurrency {
  Coins = 'credits',
  Leaves = 'leaves',
}

export enum BenefitType {
  Free500Coins = '500credits',
}

export enum DailyRewardBenefitType {
  Boosts = 'boost',
  Coin = 'coin',
  Consumable = 'consumable',
  Invite = 'invite',
  Leaves = 'leaves',
  Superlike = 'superlike',
  Outfit = 'outfit',
}

export enum DailyRewardStatus {
  Grab = 'grab',
  Mine = 'mine',
  Missed = 'missed',
  Surprise = 'surprise',
}

/**
 * The prefixes in the `image` of a daily reward. A skin or an outfit item follows the prefix. Without a prefix, `image`
 * is the path of a picture.
 */
export enum DailyRewardImageType {
  totemSkin = 'totemSkin:',
  outfit = 'outfit:',
}

/** The items on the shop's tab "Powers". `Another` is a card that announces more powers. */
export enum PurchaseType {
  Boost = 'boost',
  Invite = 'invite',
  SuperLike = 'superlike',
  Another = 'another',
}

export enum TabTitle {
  All = 'All',
  Treats = 'Treats',
  Outfits = 'Outfits',
  Powers = 'Powers',
}

export enum PurchaseButtonType {
  Coins = 0,
  Leaves = 1,
  Owned = 2,
}

export enum PurchaseButtonSize {
  Small = 0,
  Medium = 1,
  Large = 2,
}

export enum PurchaseState {
  Initial = 'initial',
  Processing = 'processing',
  Success = 'success',
  Failure = 'failure',
  Closed = 'closed',
}
