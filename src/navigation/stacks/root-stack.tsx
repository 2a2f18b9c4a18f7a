import { eighteenPlusOptions } from '@/auth/screen-options'
import { SignInModal } from '@/auth/screens/sign-in-modal/sign-in-modal'
import { context } from '@/core/context'
import { useInitialRoute } from '@/hooks/use-initial-route'
import { useStream } from '@/hooks/use-stream'
import { useDynamicLinking } from '../links/use-dynamic-linking'
import { signedInRoutes, signedOutRoutes } from '../navigator-tree'
import { RootRoutes } from '../routes'
import { defaultModalScreenOptions } from '../screen-options/default-modal-screen-options'
import { AppStack } from './app-stack'
import { AuthStack } from './auth-stack'
import { lazyScreen } from './lazy-screen'
import { RegistationQuizStack } from './registration-quiz-stack'
import { fixedScreenOptions, ScreenStack, type ScreenTable } from './screen-stack'

/** Somebody who has to show their face first can't leave that screen. */
const isHeld = (params: { preventNavigate?: boolean } = {}) => params.preventNavigate === true

const screens: ScreenTable<RootRoutes> = {
  [RootRoutes.App]: { component: AppStack, options: fixedScreenOptions },
  [RootRoutes.Auth]: { component: AuthStack, options: fixedScreenOptions },
  [RootRoutes.SignInModal]: { component: SignInModal, options: defaultModalScreenOptions },
  [RootRoutes.EndpointsModal]: {
    component: lazyScreen(async () => (await import('@/auth/screens/endpoints/endpoints-modal')).EndpointsModal),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.EighteenPlus]: {
    component: lazyScreen(
      async () => (await import('@/auth/screens/eighteen-plus/eighteen-plus-screen')).EighteenPlusScreen,
    ),
    options: eighteenPlusOptions,
  },
  [RootRoutes.AchievementModal]: {
    component: lazyScreen(
      async () => (await import('@/account/screens/achievement-modal/achievement-modal-screen')).AchievementModalScreen,
    ),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.FriendsUp]: {
    component: lazyScreen(async () => (await import('@/account/screens/friends-up/friends-up-screen')).FriendsUpScreen),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.TotemGifts]: {
    component: lazyScreen(
      async () => (await import('@/account/screens/totem-gifts/totem-gifts-screen')).TotemGiftsScreen,
    ),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.VerifyPhoto]: {
    options: ({ route }) => (isHeld(route.params) ? { headerLeft: () => null, gestureEnabled: false } : {}),
  },
}

/** The outermost screens: one set for visitors, another one for people who are signed in. */
export const RootStack = () => {
  useDynamicLinking()
  const isSignedIn = useStream(context.auth.selectors.userId$) !== ''
  const [initialRoute, quizStep] = useInitialRoute()

  return (
    <ScreenStack
      key={String(isSignedIn)}
      routes={isSignedIn ? signedInRoutes : signedOutRoutes}
      initialRouteName={initialRoute}
      screens={{
        ...screens,
        [RootRoutes.VerifyPhoto]: {
          ...screens[RootRoutes.VerifyPhoto],
          initialParams: { preventNavigate: initialRoute === RootRoutes.VerifyPhoto },
        },
        [RootRoutes.RegistationQuiz]: {
          component: RegistationQuizStack,
          options: fixedScreenOptions,
          initialParams: { initialRouteName: quizStep },
        },
      }}
    />
  )
}
