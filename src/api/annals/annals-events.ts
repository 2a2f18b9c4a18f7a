/** What happened, as the back end files it. */
export enum AnnalsEvents {
  SignIn = 'sign-in',
  SignUp = 'sign-up',
  TutorialCompletion = 'tutorial-completion',
}
