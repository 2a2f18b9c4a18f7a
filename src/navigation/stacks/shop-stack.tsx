import { nestedRoutes } from '../navigator-tree'
import { AppRoutes, ShopRoutes } from '../routes'
import { lazyScreen } from './lazy-screen'
import { ScreenStack, type ScreenTable } from './screen-stack'
import { wallet } from './wallet'

const screens: ScreenTable<ShopRoutes> = {
  [ShopRoutes.Shop]: {
    component: lazyScreen(() => import('@/shop/screens/shop/shop-screen'), 'ShopScreen'),
    options: { headerShown: false },
  },
  [ShopRoutes.Coins]: wallet,
}

export const ShopStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.ShopTab]} screens={screens} />
