import { resetQuizTemporaryData } from '@/components/quiz/reset-quiz-temporary-data'
import { startContext } from '@/context/start-context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { Navigator } from '@/navigation/navigator'
import { RegistrationQuizRoutes } from '@/navigation/routes'

export const trackUnder18Press = () => Annals.trackEventWithoutAuth(AnnalsEvents.NotOver18Pressed)

/** The quiz opens at once; what it asks is there by the third screen. */
export const startQuiz = () => {
  startContext.auth.actions.resetError() // one from before isn't about the account that this leads to
  resetQuizTemporaryData()
  startContext.quiz.actions.fetchQuizQuestions()
  Navigator.navigate(RegistrationQuizRoutes.NameQuestion)
}
