import { startContext } from '@/context/start-context'
import { StorageKeys, store } from '@/core/storage'

/** Forgets an abandoned pass through the quiz, so that nobody is led back into it. */
export const resetQuizTemporaryData = () => {
  startContext.registrationStep.actions.reset()
  startContext.quiz.actions.resetTemporaryAnswers()
  store(StorageKeys.Pronouns, null)
  store(StorageKeys.UserName, null)
}
