import type { StackNavigationOptions } from '@react-navigation/stack'
import { colors } from '@/resources/theme'
import { comeBack, comeForward } from './card-motion'

const isComeBackTo = (params?: object) => params !== undefined && 'goBackProp' in params && params.goBackProp === true

/** Screens replace one another, so there is nothing beneath that a swipe could uncover. */
export const quizStepOptions: StackNavigationOptions = { headerShown: false, gestureEnabled: false, ...comeForward }

export const defaultQuizScreenOptions = ({ route }: { route: { params?: object } }): StackNavigationOptions =>
  isComeBackTo(route.params) ? { ...quizStepOptions, ...comeBack } : quizStepOptions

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
      opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.8], extrapolate: 'clamp' }),
    },
  }),
}
