import type { StackCardStyleInterpolator, StackNavigationOptions } from '@react-navigation/stack'
import { Animated } from 'react-native'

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

/** The stack's default animation: the next question slides in from the right. */
export const forwardTransition: StackNavigationOptions = {}

/** On the way back, the question slides in from the left. */
export const backTransition: StackNavigationOptions = { cardStyleInterpolator: slideInFromLeft }
