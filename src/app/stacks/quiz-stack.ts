import type { RegistrationQuizRoutes } from '@/navigation/routes'
import { colors } from '@/resources/theme'
import { lazyScreen } from './lazy-screen'
import { fixedScreenOptions } from './screen-stack'

/** The quiz loads as a whole, so that no question waits for its code. */
const component = lazyScreen(() => import('./registration-quiz-screens'), 'RegistrationQuizScreens')
const options = { ...fixedScreenOptions, cardStyle: { backgroundColor: colors.brandGround, flex: 1 } }

/** The quiz as a screen of the stack around it, from the step that was reached before. */
export const quizFrom = (initialRouteName?: RegistrationQuizRoutes) => ({
  component,
  options,
  initialParams: { initialRouteName },
})
