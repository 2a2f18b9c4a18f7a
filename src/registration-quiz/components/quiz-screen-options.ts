import type { StackCardStyleInterpolator, StackNavigationOptions } from '@react-navigation/stack'
import { Animated } from 'react-native'
import { colors } from '@/resources/theme'

const slideInFromLeft: StackCardStyleInterpolator = ({ current: { progress }, inverted, layouts }) => ({
  cardStyle: {
    transform: [
      {
        translateX: Animated.multiply(
          progress.interpolate({ inputRange: [0, 1], outputRange: [-layouts.screen.width, 0] }),
          inverted,
        ),
      },
    ],
  },
})

const fixed: StackNavigationOptions = { headerShown: false, gestureEnabled: false }

const isComeBackTo = (params?: object) => params !== undefined && 'goBackProp' in params && params.goBackProp === true

/** Questions replace one another. One that is come back to enters from where it had gone. */
export const defaultQuizScreenOptions = ({ route }: { route: { params?: object } }): StackNavigationOptions =>
  isComeBackTo(route.params) ? { ...fixed, cardStyleInterpolator: slideInFromLeft } : fixed

/** The confirmation fades in over the dimmed results. */
export const restartModalOptions: StackNavigationOptions = {
  headerShown: false,
  presentation: 'transparentModal',
  cardStyle: { backgroundColor: colors.transparent, flex: 1 },
  cardOverlayEnabled: true,
  gestureDirection: 'horizontal',
  cardStyleInterpolator: ({ current: { progress } }) => ({
    cardStyle: { opacity: progress },
    overlayStyle: {
      opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.6], extrapolate: 'clamp' }),
    },
  }),
}
