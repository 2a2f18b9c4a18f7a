import { verifyPhotoOptions } from '@/account/screen-options'
import { eighteenPlusOptions } from '@/auth/screen-options'
import { EighteenPlusScreen } from '@/auth/screens/eighteen-plus/eighteen-plus-screen'
import { EndpointsModal } from '@/auth/screens/endpoints/endpoints-modal'
import { SignInModal } from '@/auth/screens/sign-in-modal/sign-in-modal'
import { useCurrentUserId, useInitialRoute } from '@/hooks'
import { colors } from '@/resources/theme'
import { useDynamicLinking } from '../links/use-dynamic-linking'
import { signedInRoutes, signedOutRoutes } from '../navigator-tree'
import { RootRoutes } from '../routes'
import { darkModalScreenOptions, defaultModalScreenOptions } from '../screen-options/default-modal-screen-options'
import { AppStack } from './app-stack'
import { AuthStack } from './auth-stack'
import { lazyScreen } from './lazy-screen'
import { RegistationQuizStack } from './registration-quiz-stack'
import { fixedScreenOptions, ScreenStack, type ScreenTable } from './screen-stack'
import { wallet } from './wallet'

const screens: ScreenTable<RootRoutes> = {
  [RootRoutes.App]: { component: AppStack, options: fixedScreenOptions },
  [RootRoutes.Auth]: { component: AuthStack, options: fixedScreenOptions },
  [RootRoutes.SignInModal]: { component: SignInModal, options: defaultModalScreenOptions },
  [RootRoutes.EndpointsModal]: { component: EndpointsModal, options: defaultModalScreenOptions },
  [RootRoutes.EighteenPlus]: { component: EighteenPlusScreen, options: eighteenPlusOptions },
  [RootRoutes.AchievementModal]: {
    component: lazyScreen(
      async () => (await import('@/account/screens/achievement-modal/achievement-modal-screen')).AchievementModalScreen,
    ),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.AddContent]: {
    component: lazyScreen(
      async () => (await import('@/swipes/screens/add-content/add-content-screen')).AddContentScreen,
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
  [RootRoutes.TotemDescription]: {
    component: lazyScreen(
      async () =>
        (await import('@/registration-quiz/screens/totem-description/totem-description-screen')).TotemDescriptionScreen,
    ),
    options: { headerTransparent: true, headerStyle: undefined, headerTintColor: colors.onColor },
  },
  [RootRoutes.Share]: {
    component: lazyScreen(async () => (await import('@/registration-quiz/screens/share/share-screen')).ShareScreen),
    options: fixedScreenOptions,
  },
  [RootRoutes.Coins]: wallet,
  [RootRoutes.BuyPower]: {
    component: lazyScreen(async () => (await import('@/shop/screens/buy-power/buy-power-screen')).BuyPowerScreen),
    options: darkModalScreenOptions,
  },
  [RootRoutes.VerifyPhoto]: {
    component: lazyScreen(
      async () => (await import('@/account/screens/verify-photo/verify-photo-screen')).VerifyPhotoScreen,
    ),
    options: verifyPhotoOptions,
  },
}

/** The outermost screens: one set for visitors, another one for people who are signed in. */
export const RootStack = () => {
  useDynamicLinking()
  const isSignedIn = useCurrentUserId() !== ''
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
