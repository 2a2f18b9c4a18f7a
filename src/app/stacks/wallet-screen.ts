import { walletScreenOptions } from '@/shop/screen-options'
import { createLazyScreen } from './create-lazy-screen'

/** The screen that shows how many coins and leaves, the two currencies, the user has. */
export const walletScreen = {
  component: createLazyScreen(
    () => import('@/shop/screens/coins-and-leaves/coins-and-leaves-screen'),
    'CoinsAndLeavesScreen',
  ),
  options: walletScreenOptions,
}
