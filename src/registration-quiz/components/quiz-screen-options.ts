import type { StackNavigationOptions } from '@react-navigation/stack'
import { colors } from '@/resources/theme'
import { backTransition, forwardTransition } from './card-motion'

/** Returns the animation of a quiz screen. The first screen has none, because it appears together with the quiz. */
const motionOf = (params: object = {}) => {
  if (!('goBackProp' in params)) return {}
  return params.goBackProp ? backTransition : forwardTransition
}

/** The options of quiz screens. The stack's own swipe back is off, because quiz screens replace each other. */
export const defaultQuizScreenOptions = ({ route }: { route: { params?: object } }): StackNavigationOptions => ({
  headerShown: false,
  gestureEnabled: false,
  ...motionOf(route.params),
})

/** For the dialog that restarts the quiz. It fades in above the quiz results. */
export const restartQuizScreenOptions: StackNavigationOptions = {
  headerShown: false,
  presentation: 'transparentModal',
  cardStyle: { backgroundColor: colors.transparent, flex: 1 },
  cardOverlayEnabled: true,
  gestureDirection: 'horizontal',
  cardStyleInterpolator: ({ current: { progress } }) => ({
    cardStyle: { opacity: progress },
    overlayStyle: {
      opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.9], extrapolate: 'clamp' }),
    },
  }),
}
