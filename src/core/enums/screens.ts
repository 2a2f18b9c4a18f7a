/** The pages about hiding the account, disabling notifications, and showing a hidden account again. */
export enum ActionScreen {
  HideAccount = 0,
  DisableNotifications = 1,
  ActivateAccount = 2,
}

export enum AchievementType {
  Level = 'level',
  Badge = 'badge',
}

/** The legal documents. Visitors can open them before they sign in. */
export enum Documentation {
  Terms = 'Terms',
  Privacy = 'Privacy',
}

/**
 * Whether the user wants to delete or to hide the account. The application may first offer free coins for keeping it.
 */
export enum GrabCoinsType {
  Delete = 0,
  Hide = 1,
}

/** The pages that open for most reasons to delete the account. "Too many notifications" opens an `ActionScreen`. */
export enum ReasonScreen {
  MetSomeone = 0,
  NeedABreak = 1,
  TechnicalIssue = 2,
  Scam = 3,
  Another = 4,
}
