import { walletScreenOptions } from '@/shop/screen-options'
import { createLazyScreen } from './create-lazy-screen'

/** It stands in the shop, and above the screens that sell something for coins. */
export const walletScreen = {
  component: createLazyScreen(
    () => import('@/shop/screens/coins-and-leaves/coins-and-leaves-screen'),
    'CoinsAndLeavesScreen',
  ),
  options: walletScreenOptions,
}
