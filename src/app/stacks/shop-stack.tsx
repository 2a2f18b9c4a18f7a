import { nestedRoutes } from '@/navigation/navigator-tree'
import { AppRoutes, ShopRoutes } from '@/navigation/routes'
import { modalFromAboveScreenOptions } from '@/navigation/screen-options/default-modal-screen-options'
import { lazyScreen } from './lazy-screen'
import { ScreenStack, type ScreenTable } from './screen-stack'
import { wallet } from './wallet'

const screens: ScreenTable<ShopRoutes> = {
  [ShopRoutes.Shop]: {
    component: lazyScreen(() => import('@/shop/screens/shop/shop-screen'), 'ShopScreen'),
    options: { headerShown: false },
  },
  [ShopRoutes.Coins]: wallet,
  [ShopRoutes.GiftsModal]: {
    component: lazyScreen(() => import('@/shop/screens/gifts-modal/gifts-modal-screen'), 'GiftsModalScreen'),
    options: modalFromAboveScreenOptions,
  },
}

export const ShopStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.ShopTab]} screens={screens} />
