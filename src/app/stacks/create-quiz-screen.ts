import type { RegistrationQuizRoutes } from '@/navigation/routes'
import { colors } from '@/resources/theme'
import { createLazyScreen } from './create-lazy-screen'
import { noSwipeBackScreenOptions } from './screen-stack'

/** The quiz loads as a whole, so that no question waits for its code. */
const component = createLazyScreen(() => import('./registration-quiz-screens'), 'RegistrationQuizScreens')
const options = { ...noSwipeBackScreenOptions, cardStyle: { backgroundColor: colors.brandGround, flex: 1 } }

/** The quiz as a screen of the stack around it, from the step that was reached before. */
export const createQuizScreen = (initialRouteName?: RegistrationQuizRoutes) => ({
  component,
  options,
  initialParams: { initialRouteName },
})
