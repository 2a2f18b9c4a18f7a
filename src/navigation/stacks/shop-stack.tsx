import { nestedRoutes } from '../navigator-tree'
import { AppRoutes, type ShopRoutes } from '../routes'
import { ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<ShopRoutes> = {}

export const ShopStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.ShopTab]} screens={screens} />
