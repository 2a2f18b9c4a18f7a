import { AccountRoutes, AuthRoutes, RegistrationQuizRoutes, RootRoutes } from '@/navigation/routes'

/** Screens that hold what is kept nowhere else yet: nobody may be taken away from them. */
export const routesWithForms: ReadonlySet<string> = new Set([
  AuthRoutes.EmailSignIn,
  AuthRoutes.EmailSignUp,
  AuthRoutes.PasswordRecovery,
  AuthRoutes.PasswordReset,
  RegistrationQuizRoutes.NameQuestion,
  RegistrationQuizRoutes.QuizResults,
  RegistrationQuizRoutes.ShareResults,
  RegistrationQuizRoutes.SignUpAndSave,
  AccountRoutes.ChangeEmail,
  AccountRoutes.ChangePassword,
  AccountRoutes.DeleteAccountReasonDescription,
  AccountRoutes.EditAbout,
  AccountRoutes.EditName,
  AccountRoutes.EditPronouns,
  AccountRoutes.VerifyAge,
  AccountRoutes.VerifyEmail,
  RootRoutes.Report,
])
