import { context } from '@/core/context'
import { VerificationTag } from '@/core/enums'
import { AuthRoutes, RegistrationQuizRoutes, RootRoutes } from '@/navigation/routes'

/** From these steps on there is no quiz left to go back to. */
const finishedSteps: string[] = [
  '',
  RootRoutes.App,
  RegistrationQuizRoutes.SignUpAndSave,
  RegistrationQuizRoutes.QuizResults,
]

const unfinishedStep = () => {
  const { registrationStep } = context.registrationStep.store
  return finishedSteps.includes(registrationStep) ? undefined : registrationStep
}

/** Where the root stack starts; with the quiz comes the step that was reached. */
export const useInitialRoute = (): [route: RootRoutes, quizStep?: string] => {
  if (!context.auth.selectors.userId) return [RootRoutes.Auth]
  const step = unfinishedStep()
  if (step) {
    context.quiz.actions.fetchQuizQuestions()
    return [RootRoutes.RegistationQuiz, step]
  }
  return [
    context.currentUser.selectors.verification === VerificationTag.Required ? RootRoutes.VerifyPhoto : RootRoutes.App,
  ]
}

/** Where the stack of visitors starts. */
export const useAuthInitialRoute = (): [route: AuthRoutes, quizStep?: string] => {
  const step = unfinishedStep()
  return step ? [AuthRoutes.RegistationQuiz, step] : [AuthRoutes.Initial]
}
