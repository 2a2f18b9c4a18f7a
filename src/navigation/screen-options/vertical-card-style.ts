import type { StackCardStyleInterpolator } from '@react-navigation/stack'

/** A card that comes down from above, and leaves to there. */
export const verticalCardStyleInterpolator: StackCardStyleInterpolator = ({ current, layouts: { screen } }) => ({
  cardStyle: {
    transform: [{ translateY: current.progress.interpolate({ inputRange: [0, 1], outputRange: [-screen.height, 0] }) }],
  },
})
