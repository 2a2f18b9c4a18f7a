import type { StackNavigationOptions } from '@react-navigation/stack'
import { colors } from '@/resources/theme'
import { backTransition, forwardTransition } from './card-motion'

/** The first screen comes with the quiz itself, and needs no motion of its own. */
const motionOf = (params: object = {}) => {
  if (!('goBackProp' in params)) return {}
  return params.goBackProp ? backTransition : forwardTransition
}

/** Screens replace one another, so there is nothing beneath that a swipe could uncover. */
export const defaultQuizScreenOptions = ({ route }: { route: { params?: object } }): StackNavigationOptions => ({
  headerShown: false,
  gestureEnabled: false,
  ...motionOf(route.params),
})

/** The confirmation fades in over the dimmed results. */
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
