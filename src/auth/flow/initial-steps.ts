import { resetQuizTemporaryData } from '@/components/quiz/reset-quiz-temporary-data'
import { launchContext } from '@/context/launch-context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { Navigator } from '@/navigation/navigator'
import { RegistrationQuizRoutes } from '@/navigation/routes'

export const trackUnder18Press = () => Annals.trackEventWithoutAuth(AnnalsEvents.NotOver18Pressed)

/** Opens the first screen of the quiz, and fetches the questions for the later screens. */
export const startQuiz = () => {
  launchContext.auth.actions.resetError() // removes the error of an earlier sign-in
  resetQuizTemporaryData()
  launchContext.quiz.actions.fetchQuizQuestions()
  Navigator.navigate(RegistrationQuizRoutes.NameQuestion)
}
