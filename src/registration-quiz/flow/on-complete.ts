import { resetQuizTemporaryData } from '@/components/quiz/reset-quiz-temporary-data'
import { context } from '@/context'
import type { QuizResultEntry } from '@/models/quiz/quiz-state'
import type { QuizStepNavigation } from '@/navigation/route-params'
import { AppRoutes, AuthRoutes, RegistrationQuizRoutes, RootRoutes } from '@/navigation/routes'
import { QuizFillingHelper } from './quiz-filling-helper'
import { quizSteps } from './quiz-steps'
import { saveQuizResult } from './save-quiz-result'

const { NameQuestion, PronounsQuestion, QuizResults, WelcomeApp } = RegistrationQuizRoutes

/**
 * Returns the next step of the quiz. After the welcome screen, this is the question about the name, if the user has
 * none.
 */
const nextOf = (route: string) =>
  route === WelcomeApp && !context.currentUser.selectors.name ? NameQuestion : quizSteps[route]?.next

const setStep = (route: string) => context.registrationStep.actions.setRegistrationStep(route)

/**
 * Stores the answer and opens the next step. Resolves with false if the server hasn't accepted the quiz result. The
 * user can then try again.
 */
export const onComplete = async (navigation: QuizStepNavigation, route: string, answer?: QuizResultEntry) => {
  const { userId } = context.auth.selectors
  const next = nextOf(route)
  if (!next) return true
  setStep(next)
  QuizFillingHelper.setQuestionResult(answer)
  if (answer || route === NameQuestion || route === PronounsQuestion) {
    QuizFillingHelper.trackQuizStep(route, answer)
  }

  if (!userId || route !== QuizResults) {
    navigation.replace(next)
    return true
  }
  const isSaved = await saveQuizResult(userId)
  if (isSaved) navigation.replace(RootRoutes.App, { screen: AppRoutes.SwipesTab })
  return isSaved
}

export const onGoBackHandler = (navigation: QuizStepNavigation, route: string) => {
  const back = quizSteps[route]?.back
  if (!back) return
  if (back === AuthRoutes.Initial) {
    resetQuizTemporaryData()
    navigation.replace(back)
  } else {
    setStep(back)
    navigation.replace(back, { goBackProp: true })
  }
}
