import { useStream } from '@/hooks/use-stream'
import { login } from '@/models/auth/login'
import { useDynamicLinking } from '../links/use-dynamic-linking'
import { signedInRoutes, signedOutRoutes } from '../navigator-tree'
import { RootRoutes } from '../routes'
import { AppStack } from './app-stack'
import { AuthStack } from './auth-stack'
import { RegistationQuizStack } from './registration-quiz-stack'
import { fixedScreenOptions, ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<RootRoutes> = {
  [RootRoutes.App]: { component: AppStack, options: fixedScreenOptions },
  [RootRoutes.RegistationQuiz]: { component: RegistationQuizStack, options: fixedScreenOptions },
  [RootRoutes.Auth]: { component: AuthStack, options: fixedScreenOptions },
}

/** The outermost screens: one set for visitors, another one for people who are signed in. */
export const RootStack = () => {
  useDynamicLinking()
  const isSignedIn = useStream(login.isLoggedIn$) === true

  return (
    <ScreenStack
      key={String(isSignedIn)}
      routes={isSignedIn ? signedInRoutes : signedOutRoutes}
      screens={screens}
      initialRouteName={isSignedIn ? RootRoutes.App : RootRoutes.Auth}
    />
  )
}
