import { launchContext } from '@/context/launch-context'
import { VerificationTag } from '@/core/enums'
import { AuthRoutes, RegistrationQuizRoutes, RootRoutes } from './routes'

/** From the last two steps on there is no quiz left to go back to. */
const unfinishedSteps = Object.values(RegistrationQuizRoutes).filter(
  (step) => step !== RegistrationQuizRoutes.SignUpAndSave && step !== RegistrationQuizRoutes.QuizResults,
)

/** The stored step may be that of another version, or unreadable. */
export const getUnfinishedQuizStep = () =>
  unfinishedSteps.find((step) => step === launchContext.registrationStep.store.registrationStep)

/** Where the root stack starts; with the quiz comes the step that was reached. */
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

/** Where the stack of visitors starts. */
export const useAuthInitialRoute = (): [route: AuthRoutes, quizStep?: RegistrationQuizRoutes] => {
  const step = getUnfinishedQuizStep()
  return step ? [AuthRoutes.RegistationQuiz, step] : [AuthRoutes.Initial]
}
