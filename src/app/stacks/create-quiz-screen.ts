import type { RegistrationQuizRoutes } from '@/navigation/routes'
import { colors } from '@/resources/theme'
import { createLazyScreen } from './create-lazy-screen'
import { noSwipeBackScreenOptions } from './screen-stack'

/** The code of all questions loads together, so that there is no wait between two questions. */
const component = createLazyScreen(() => import('./registration-quiz-screens'), 'RegistrationQuizScreens')
const options = { ...noSwipeBackScreenOptions, cardStyle: { backgroundColor: colors.brandGround, flex: 1 } }

/** Returns the quiz as a screen of another stack. `initialRouteName` is the step at which the quiz opens. */
export const createQuizScreen = (initialRouteName?: RegistrationQuizRoutes) => ({
  component,
  options,
  initialParams: { initialRouteName },
})
