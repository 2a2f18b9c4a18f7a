import { nestedRoutes } from '@/navigation/navigator-tree'
import { AppRoutes, TotemRoutes } from '@/navigation/routes'
import { lazyScreen } from './lazy-screen'
import { fixedScreenOptions, ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<(typeof nestedRoutes)[AppRoutes.TotemTab][number]> = {
  [TotemRoutes.TotemCustomization]: {
    component: lazyScreen(
      () => import('@/totem/screens/totem-customization/totem-customization-screen'),
      'TotemCusomizationScreen',
    ),
    options: fixedScreenOptions,
  },
}

export const TotemStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.TotemTab]} screens={screens} />
