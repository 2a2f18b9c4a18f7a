import { lazyScreen } from './lazy-screen'

/** The quiz loads as a whole, so that no question waits for its code. */
export const RegistationQuizStack = lazyScreen(
  async () => (await import('./registration-quiz-screens')).RegistrationQuizScreens,
)
