import { launchContext } from '@/context/launch-context'
import { StorageKeys, store } from '@/core/storage'

/** Forgets an abandoned pass through the quiz, so that nobody is led back into it. */
export const resetQuizTemporaryData = () => {
  launchContext.registrationStep.actions.reset()
  launchContext.quiz.actions.resetTemporaryAnswers()
  store(StorageKeys.Pronouns, null)
  store(StorageKeys.UserName, null)
}
