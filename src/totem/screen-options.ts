import type { StackNavigationOptions } from '@react-navigation/stack'
import { verticalCardStyleInterpolator } from '@/navigation/screen-options/vertical-card-style'

/** The options of screens that show good news about the totem. `TotemNewsLayout` handles the swipe that closes them. */
export const totemNewsScreenOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  presentation: 'transparentModal', // keeps the screen below visible during the animation
  cardStyleInterpolator: verticalCardStyleInterpolator,
}
