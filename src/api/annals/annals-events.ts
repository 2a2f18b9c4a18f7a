/** What happened, as the back end files it. */
export enum AnnalsEvents {
  NotOver18Pressed = 'not-over-18-pressed',
  AddPhoto = 'add-photo',
  AddVideo = 'add-video',
  BadgeAchieved = 'badge-achieved',
  LevelAchieved = 'level-achieved',
  SetVisibilitySettings = 'set-visibility-settings',
  FinishQuizButtonPressed = 'finish-quiz-button-pressed',
  SignUpButtonPressed = 'sign-up-button-pressed',
  RetryQuiz = 'retry-quiz',
  SignIn = 'sign-in',
  SignUp = 'sign-up',
  ShareTotem = 'share-totem',
  ShareResultTotem = 'share-result-totem',
  TotemGiftsReceived = 'totem-gifts-received',
  TutorialCompletion = 'tutorial-completion',
}
