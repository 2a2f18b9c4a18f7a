import type { StackCardStyleInterpolator } from '@react-navigation/stack'

/** For screens that slide in from the top, and out the same way. */
export const verticalCardStyleInterpolator: StackCardStyleInterpolator = ({ current, layouts: { screen } }) => ({
  cardStyle: {
    transform: [{ translateY: current.progress.interpolate({ inputRange: [0, 1], outputRange: [-screen.height, 0] }) }],
  },
})
