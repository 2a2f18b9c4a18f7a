import { AccountRoutes, AuthRoutes, RegistrationQuizRoutes, RootRoutes } from '@/navigation/routes'

/**
 * Screens on which a restart would lose the user's input. The application doesn't restart by itself while one of them
 * is focused.
 */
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
