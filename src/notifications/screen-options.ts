import type { StackCardStyleInterpolator, StackNavigationOptions } from '@react-navigation/stack'

/** From above, where notifications come from. */
const verticalCardStyleInterpolator: StackCardStyleInterpolator = ({ current: { progress }, layouts: { screen } }) => ({
  cardStyle: {
    transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [-screen.height, 0] }) }],
  },
})

export const turnOnNotificationsOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  cardStyleInterpolator: verticalCardStyleInterpolator,
}
