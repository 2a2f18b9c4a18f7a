import type { StackNavigationOptions } from '@react-navigation/stack'
import { colors } from '@/resources/theme'

/** For screens that fade in over the previous one, which stays visible behind them. */
export const fadingScreenOptions: StackNavigationOptions = {
  headerShown: false,
  presentation: 'transparentModal',
  cardStyle: { backgroundColor: colors.transparent, flex: 1 },
  gestureDirection: 'horizontal',
  cardStyleInterpolator: ({ current: { progress } }) => ({ cardStyle: { opacity: progress } }),
}
