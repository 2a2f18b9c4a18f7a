import { AccountPlaceholder } from '@/account/screens/account/account-placeholder'
import { nestedRoutes } from '../navigator-tree'
import { AccountRoutes, AppRoutes } from '../routes'
import { ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<AccountRoutes> = {
  [AccountRoutes.Account]: { component: AccountPlaceholder },
}

export const AccountStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.AccountTab]} screens={screens} />
