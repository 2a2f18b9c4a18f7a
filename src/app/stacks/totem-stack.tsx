import { nestedRoutes } from '@/navigation/navigator-tree'
import { AppRoutes, TotemRoutes } from '@/navigation/routes'
import { createLazyScreen } from './create-lazy-screen'
import { noSwipeBackScreenOptions, type ScreenDefinitions, ScreenStack } from './screen-stack'

const screens: ScreenDefinitions<(typeof nestedRoutes)[AppRoutes.TotemTab][number]> = {
  [TotemRoutes.TotemCustomization]: {
    component: createLazyScreen(
      () => import('@/totem/screens/totem-customization/totem-customization-screen'),
      'TotemCusomizationScreen',
    ),
    options: noSwipeBackScreenOptions,
  },
}

export const TotemStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.TotemTab]} screens={screens} />
