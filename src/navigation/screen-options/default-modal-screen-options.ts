import type { StackCardStyleInterpolator, StackNavigationOptions } from '@react-navigation/stack'
import { Animated } from 'react-native'
import { colors } from '@/resources/theme'

const slideUpOverDimmedScreen =
  (dimming: number): StackCardStyleInterpolator =>
  ({ current: { progress }, inverted, layouts }) => ({
    cardStyle: {
      transform: [
        {
          translateY: Animated.multiply(
            progress.interpolate({ inputRange: [0, 1], outputRange: [layouts.screen.height, 0], extrapolate: 'clamp' }),
            inverted,
          ),
        },
      ],
    },
    overlayStyle: {
      opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0, dimming], extrapolate: 'clamp' }),
    },
  })

/** For sheets and popups. The previous screen stays visible around them. */
export const defaultModalScreenOptions: StackNavigationOptions = {
  headerShown: false,
  presentation: 'transparentModal',
  cardStyle: { backgroundColor: colors.transparent, flex: 1 },
  cardOverlayEnabled: true,
  gestureDirection: 'vertical',
  cardStyleInterpolator: slideUpOverDimmedScreen(0.6),
}

/** For sheets that slide in from the top. */
export const modalFromAboveScreenOptions: StackNavigationOptions = {
  ...defaultModalScreenOptions,
  gestureDirection: 'vertical-inverted',
  cardStyleInterpolator: slideUpOverDimmedScreen(0.8),
}

/** For dialogs on a darker background. */
export const darkModalScreenOptions: StackNavigationOptions = {
  ...defaultModalScreenOptions,
  cardStyleInterpolator: slideUpOverDimmedScreen(0.8),
}
