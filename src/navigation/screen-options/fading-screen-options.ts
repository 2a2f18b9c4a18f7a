import type { StackNavigationOptions } from '@react-navigation/stack'
import { colors } from '@/resources/theme'

/** Fades in over the screen before, which stays visible behind. */
export const fadingScreenOptions: StackNavigationOptions = {
  headerShown: false,
  presentation: 'transparentModal',
  cardStyle: { backgroundColor: colors.transparent, flex: 1 },
  gestureDirection: 'horizontal',
  cardStyleInterpolator: ({ current: { progress } }) => ({ cardStyle: { opacity: progress } }),
}
