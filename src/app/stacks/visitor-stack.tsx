import { eighteenPlusScreenOptions } from '@/auth/screen-options'
import { signedOutRoutes } from '@/navigation/navigator-tree'
import { RootRoutes } from '@/navigation/routes'
import { defaultModalScreenOptions } from '@/navigation/screen-options/default-modal-screen-options'
import { AuthStack } from './auth-stack'
import { createLazyScreen } from './create-lazy-screen'
import { noSwipeBackScreenOptions, type ScreenDefinitions, ScreenStack } from './screen-stack'

const screens: ScreenDefinitions<(typeof signedOutRoutes)[number]> = {
  [RootRoutes.Auth]: { component: AuthStack, options: noSwipeBackScreenOptions },
  [RootRoutes.SignInModal]: {
    component: createLazyScreen(() => import('@/auth/screens/sign-in-modal/sign-in-modal'), 'SignInModal'),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.EighteenPlus]: {
    component: createLazyScreen(
      () => import('@/auth/screens/eighteen-plus/eighteen-plus-screen'),
      'EighteenPlusScreen',
    ),
    options: eighteenPlusScreenOptions,
  },
  [RootRoutes.EndpointsModal]: {
    component: createLazyScreen(() => import('@/auth/screens/endpoints/endpoints-modal'), 'EndpointsModal'),
    options: defaultModalScreenOptions,
  },
}

export const VisitorStack = () => <ScreenStack routes={signedOutRoutes} screens={screens} />
