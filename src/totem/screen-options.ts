import type { StackNavigationOptions } from '@react-navigation/stack'
import { verticalCardStyleInterpolator } from '@/navigation/screen-options/vertical-card-style'

/** News of the totem; a swipe upwards closes them. */
export const totemNewsScreenOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  presentation: 'transparentModal', // what lies beneath is seen while they come and go
  cardStyleInterpolator: verticalCardStyleInterpolator,
}
