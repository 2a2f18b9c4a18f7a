import { nestedRoutes } from '../navigator-tree'
import { type AccountRoutes, AppRoutes } from '../routes'
import { ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<AccountRoutes> = {}

export const AccountStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.AccountTab]} screens={screens} />
