import type { StackNavigationOptions } from '@react-navigation/stack'
import { verticalCardStyleInterpolator } from '@/navigation/screen-options/vertical-card-style'

export const turnOnNotificationsScreenOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  cardStyleInterpolator: verticalCardStyleInterpolator,
}
