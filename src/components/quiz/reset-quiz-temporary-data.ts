import { launchContext } from '@/context/launch-context'
import { StorageKeys, store } from '@/core/storage'

/** Deletes the stored answers and the current step of the quiz. */
export const resetQuizTemporaryData = () => {
  launchContext.registrationStep.actions.reset()
  launchContext.quiz.actions.resetTemporaryAnswers()
  store(StorageKeys.Pronouns, null)
  store(StorageKeys.UserName, null)
}
