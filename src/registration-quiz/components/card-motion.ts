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

/** Cards enter from the right by themselves. */
export const forwardTransition: StackNavigationOptions = {}

/** A question that is come back to enters from where it had gone. */
export const backTransition: StackNavigationOptions = { cardStyleInterpolator: slideInFromLeft }
