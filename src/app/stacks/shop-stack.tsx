import { nestedRoutes } from '@/navigation/navigator-tree'
import { AppRoutes, ShopRoutes } from '@/navigation/routes'
import { modalFromAboveScreenOptions } from '@/navigation/screen-options/default-modal-screen-options'
import { createLazyScreen } from './create-lazy-screen'
import { type ScreenDefinitions, ScreenStack } from './screen-stack'
import { walletScreen } from './wallet-screen'

const screens: ScreenDefinitions<ShopRoutes> = {
  [ShopRoutes.Shop]: {
    component: createLazyScreen(() => import('@/shop/screens/shop/shop-screen'), 'ShopScreen'),
    options: { headerShown: false },
  },
  [ShopRoutes.Coins]: walletScreen,
  [ShopRoutes.GiftsModal]: {
    component: createLazyScreen(() => import('@/shop/screens/gifts-modal/gifts-modal-screen'), 'GiftsModalScreen'),
    options: modalFromAboveScreenOptions,
  },
}

export const ShopStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.ShopTab]} screens={screens} />
