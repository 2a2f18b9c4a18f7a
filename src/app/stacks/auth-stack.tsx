import { authFormScreenOptions, legalDocumentScreenOptions, signUpScreenOptions } from '@/auth/screen-options'
import { InitialScreen } from '@/auth/screens/initial/initial-screen'
import { nestedRoutes } from '@/navigation/navigator-tree'
import { AuthRoutes, RootRoutes } from '@/navigation/routes'
import { useAuthInitialRoute } from '@/navigation/use-initial-route'
import { createLazyScreen } from './create-lazy-screen'
import { createQuizScreen } from './create-quiz-screen'
import { type ScreenDefinitions, ScreenStack } from './screen-stack'

const screens: ScreenDefinitions<Exclude<AuthRoutes, AuthRoutes.RegistationQuiz>> = {
  [AuthRoutes.Initial]: { component: InitialScreen, options: { headerShown: false } },
  [AuthRoutes.EmailSignIn]: {
    component: createLazyScreen(() => import('@/auth/screens/email-sign-in/email-sign-in-screen'), 'EmailSignInScreen'),
    options: authFormScreenOptions,
  },
  [AuthRoutes.EmailSignUp]: {
    component: createLazyScreen(() => import('@/auth/screens/email-sign-up/email-sign-up-screen'), 'EmailSignUpScreen'),
    options: signUpScreenOptions,
  },
  [AuthRoutes.PrivacyPolicyTerms]: {
    component: createLazyScreen(
      () => import('@/auth/screens/documents/privacy-policy-terms-screen'),
      'PrivacyPolicyTermsScreen',
    ),
    options: legalDocumentScreenOptions,
  },
  [AuthRoutes.PasswordRecovery]: {
    component: createLazyScreen(
      () => import('@/auth/screens/password-recovery/password-recovery-screen'),
      'PasswordRecoveryScreen',
    ),
    options: authFormScreenOptions,
  },
  [AuthRoutes.PasswordReset]: {
    component: createLazyScreen(
      () => import('@/auth/screens/password-reset/reset-password-screen'),
      'ResetPasswordScreen',
    ),
    options: authFormScreenOptions,
  },
}

/** Screens for users who aren't signed in. An unfinished quiz continues at the step that the user had reached. */
export const AuthStack = () => {
  const [initialRoute, quizStep] = useAuthInitialRoute()

  return (
    <ScreenStack
      routes={nestedRoutes[RootRoutes.Auth]}
      initialRouteName={initialRoute}
      screens={{
        ...screens,
        [AuthRoutes.RegistationQuiz]: createQuizScreen(quizStep),
      }}
    />
  )
}
