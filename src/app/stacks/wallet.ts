import { walletOptions } from '@/shop/screen-options'
import { lazyScreen } from './lazy-screen'

/** It stands in the shop, and above the screens that sell something for coins. */
export const wallet = {
  component: lazyScreen(
    () => import('@/shop/screens/coins-and-leaves/coins-and-leaves-screen'),
    'CoinsAndLeavesScreen',
  ),
  options: walletOptions,
}
