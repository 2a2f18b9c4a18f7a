/** What the account's action page offers. */
export enum ActionScreen {
  HideAccount = 0,
  DisableNotifications = 1,
  ActivateAccount = 2,
}

export enum AchievementType {
  Level = 'level',
  Badge = 'badge',
}

/** The legal pages that a visitor can read. */
export enum Documentation {
  Terms = 'Terms',
  Privacy = 'Privacy',
}

/** What the offer of free coins interrupts. */
export enum GrabCoinsType {
  Delete = 0,
  Hide = 1,
}

/** The pages that answer a reason for leaving. */
export enum ReasonScreen {
  MetSomeone = 0,
  NeedABreak = 1,
  TechnicalIssue = 2,
  Scam = 3,
  Another = 4,
}
