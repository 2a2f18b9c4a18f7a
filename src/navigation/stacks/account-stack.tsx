import { accountActionOptions } from '@/account/screen-options'
import { AccountPlaceholder } from '@/account/screens/account/account-placeholder'
import { nestedRoutes } from '../navigator-tree'
import { AccountRoutes, AppRoutes } from '../routes'
import { lazyScreen } from './lazy-screen'
import { ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<AccountRoutes> = {
  [AccountRoutes.Account]: { component: AccountPlaceholder },
  [AccountRoutes.AccountActionDescription]: {
    component: lazyScreen(
      () => import('@/account/screens/account-action-description/account-action-description-screen'),
      'AccountActionDescriptionScreen',
    ),
    options: accountActionOptions,
  },
}

export const AccountStack = () => <ScreenStack routes={nestedRoutes[AppRoutes.AccountTab]} screens={screens} />
