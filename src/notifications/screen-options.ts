import type { StackNavigationOptions } from '@react-navigation/stack'
import { verticalCardStyleInterpolator } from '@/navigation/screen-options/vertical-card-style'

export const turnOnNotificationsOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  cardStyleInterpolator: verticalCardStyleInterpolator,
}
