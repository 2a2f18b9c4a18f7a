import { useEffect } from 'react'
import { documentOptions, formOptions, signUpOptions } from '@/auth/screen-options'
import { PrivacyPolicyTermsScreen } from '@/auth/screens/documents/privacy-policy-terms-screen'
import { EmailSignInScreen } from '@/auth/screens/email-sign-in/email-sign-in-screen'
import { EmailSignUpScreen } from '@/auth/screens/email-sign-up/email-sign-up-screen'
import { InitialScreen } from '@/auth/screens/initial/initial-screen'
import { PasswordRecoveryScreen } from '@/auth/screens/password-recovery/password-recovery-screen'
import { ResetPasswordScreen } from '@/auth/screens/password-reset/reset-password-screen'
import { useAuthInitialRoute } from '@/hooks'
import { nestedRoutes } from '../navigator-tree'
import { AuthRoutes, RootRoutes } from '../routes'
import { loadQuiz, RegistationQuizStack } from './registration-quiz-stack'
import { fixedScreenOptions, ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<AuthRoutes> = {
  [AuthRoutes.Initial]: { component: InitialScreen, options: { headerShown: false } },
  [AuthRoutes.EmailSignIn]: { component: EmailSignInScreen, options: formOptions },
  [AuthRoutes.EmailSignUp]: { component: EmailSignUpScreen, options: signUpOptions },
  [AuthRoutes.PrivacyPolicyTerms]: { component: PrivacyPolicyTermsScreen, options: documentOptions },
  [AuthRoutes.PasswordRecovery]: { component: PasswordRecoveryScreen, options: formOptions },
  [AuthRoutes.PasswordReset]: { component: ResetPasswordScreen, options: formOptions },
}

/** Everything a visitor sees. A quiz that was left half-way goes on where it stopped. */
export const AuthStack = () => {
  const [initialRoute, quizStep] = useAuthInitialRoute()

  useEffect(() => void loadQuiz(), [])

  return (
    <ScreenStack
      routes={nestedRoutes[RootRoutes.Auth]}
      initialRouteName={initialRoute}
      screens={{
        ...screens,
        [AuthRoutes.RegistationQuiz]: {
          component: RegistationQuizStack,
          options: fixedScreenOptions,
          initialParams: { initialRouteName: quizStep },
        },
      }}
    />
  )
}
