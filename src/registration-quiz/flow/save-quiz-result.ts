import { takeUntil } from 'rxjs'
import { context } from '@/context'
import { repeatUntilDone } from '@/core/retries'
import { signedInUserChanged$ } from '@/core/work'
import { loadPronounsFromQuiz } from '@/models/quiz/name-and-pronouns'
import { sendQuizResultOnce } from '@/models/quiz/use-cases/send-quiz-result'
import { REGISTRATION_COMPLETED } from '@/models/registration-step/create-registration-step-model'
import { platformName } from '@/platform/device/platform-name'

/**
 * Saves the quiz result in the signed-in user's account. Resolves with true if the server has accepted it and this user
 * is still signed in.
 */
export const saveQuizResult = async (userId: string) => {
  const { auth, currentUser, quiz, registrationStep, totems } = context
  const result = quiz.selectors.processedResult
  if (!result) return false
  const isAccepted = await sendQuizResultOnce(quiz.actions.sendQuizResult, { userId, result: { ...result, userId } })
  const pronouns = await loadPronounsFromQuiz()
  if (!isAccepted || auth.selectors.userId !== userId) return false

  const { totemId, mentalAge, level } = result
  currentUser.actions.actualizeUser({ user: { mentalAge, mentalLevel: level } })
  if (platformName() === 'android') currentUser.actions.setUserTotem({ totemId })
  // Retries until the totem is fetched, because the tab bar shows it.
  repeatUntilDone(currentUser.actions.fetchUserTotem, undefined).pipe(takeUntil(signedInUserChanged$)).subscribe()
  if (pronouns.length > 0) currentUser.actions.updateUser({ user: { pronouns } })
  const preferredTotemId = totems.selectors.totems[totemId]?.preferredTotemId
  currentUser.actions.updateKnownTotems({ userId, totemId })
  if (preferredTotemId) currentUser.actions.updateKnownTotems({ userId, totemId: preferredTotemId })
  registrationStep.actions.setRegistrationStep(REGISTRATION_COMPLETED)
  return true
}
