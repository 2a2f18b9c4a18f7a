import { launchContext } from '@/context/launch-context'
import { VerificationTag } from '@/core/enums'
import { AuthRoutes, RegistrationQuizRoutes, RootRoutes } from './routes'

/** The steps at which the quiz can continue. At the two missing steps, all questions are answered. */
const unfinishedSteps = Object.values(RegistrationQuizRoutes).filter(
  (step) => step !== RegistrationQuizRoutes.SignUpAndSave && step !== RegistrationQuizRoutes.QuizResults,
)

/** The step at which to continue the quiz. Undefined if no valid step is stored. */
export const getUnfinishedQuizStep = () =>
  unfinishedSteps.find((step) => step === launchContext.registrationStep.store.registrationStep)

/** Returns the first screen of the root stack. If this is the quiz, also returns the step at which the quiz opens. */
export const useInitialRoute = (): [route: RootRoutes, quizStep?: RegistrationQuizRoutes] => {
  if (!launchContext.auth.selectors.userId) return [RootRoutes.Auth]
  const step = getUnfinishedQuizStep()
  if (step) {
    launchContext.quiz.actions.fetchQuizQuestions()
    return [RootRoutes.RegistationQuiz, step]
  }
  return [
    launchContext.currentUser.selectors.verification === VerificationTag.Required
      ? RootRoutes.VerifyPhoto
      : RootRoutes.App,
  ]
}

/**
 * Returns the first screen for a user who isn't signed in. If this is the quiz, also returns the step at which the quiz
 * opens.
 */
export const useAuthInitialRoute = (): [route: AuthRoutes, quizStep?: RegistrationQuizRoutes] => {
  const step = getUnfinishedQuizStep()
  return step ? [AuthRoutes.RegistationQuiz, step] : [AuthRoutes.Initial]
}
