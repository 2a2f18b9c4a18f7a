import { nestedRoutes } from '../navigator-tree'
import { AppRoutes, ShopRoutes } from '../routes'
import { ScreenStack, type ScreenTable } from './screen-stack'
import { wallet } from './wallet'

const screens: ScreenTable<ShopRoutes> = {
  [ShopRoutes.Coins]: wallet,
}

export const ShopStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.ShopTab]} screens={screens} />
