/** What happened, as the back end files it. */
export enum AnnalsEvents {
  AddPhoto = 'add-photo',
  AddVideo = 'add-video',
  BadgeAchieved = 'badge-achieved',
  LevelAchieved = 'level-achieved',
  SetVisibilitySettings = 'set-visibility-settings',
  SignIn = 'sign-in',
  SignUp = 'sign-up',
  TotemGiftsReceived = 'totem-gifts-received',
  TutorialCompletion = 'tutorial-completion',
}
