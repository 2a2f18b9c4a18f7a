import { resetQuizTemporaryData } from '@/components/quiz/reset-quiz-temporary-data'
import { launchContext } from '@/context/launch-context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { Navigator } from '@/navigation/navigator'
import { RegistrationQuizRoutes } from '@/navigation/routes'

export const trackUnder18Press = () => Annals.trackEventWithoutAuth(AnnalsEvents.NotOver18Pressed)

/** The quiz opens at once; what it asks is there by the third screen. */
export const startQuiz = () => {
  launchContext.auth.actions.resetError() // one from before isn't about the account that this leads to
  resetQuizTemporaryData()
  launchContext.quiz.actions.fetchQuizQuestions()
  Navigator.navigate(RegistrationQuizRoutes.NameQuestion)
}
