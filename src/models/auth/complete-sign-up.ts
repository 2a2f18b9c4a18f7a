import { firstValueFrom, race, timer } from 'rxjs'
import type { QuizResult } from '@/api/rest/records'
import { promisifyAction } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { loadNameFromQuiz, loadPronounsFromQuiz } from '@/models/quiz/name-and-pronouns'
import { sendQuizResultOnce } from '@/models/quiz/use-cases/send-quiz-result'
import { REGISTRATION_COMPLETED } from '@/models/registration-step/create-registration-step-model'
import type { AuthModelOptions } from './auth-reducers'
import { loginState } from './login-state'

interface SignUp extends AuthModelOptions {
  userId: string
  getCurrentUserId: () => string
}

const service = LoggerServices.CompleteSignUp

/** In ms. The longest time that a sign-up waits for the server to save the profile. */
const LONGEST_WAIT_FOR_PROFILE = 3000

/** In ms. How long a sign-up waits for the server to accept the quiz result. After this time, the sign-up continues. */
const LONGEST_WAIT_FOR_TOTEM = 10_000

const isStillSignedIn = ({ userId, getCurrentUserId }: SignUp) => getCurrentUserId() === userId

/** Saves the name and pronouns from the quiz in the new account. */
const sendProfile = async (signUp: SignUp) => {
  const { userId, updateUser } = signUp
  const [name, pronouns] = await Promise.all([loadNameFromQuiz(), loadPronounsFromQuiz()])
  if (!isStillSignedIn(signUp)) return
  const onError = (error: string) =>
    Logger.log({ service, message: LoggerMessages.CompleteSignUpUpdateUserError, payload: { userId, error } })
  const sending = promisifyAction(updateUser, { user: { name: name || 'Unknown', pronouns }, onError })
  await firstValueFrom(race(sending, timer(LONGEST_WAIT_FOR_PROFILE)))
}

const sendResult = async (result: QuizResult | null, { userId, sendQuizResult }: SignUp) => {
  if (!result) return false
  const onError = (error: string) =>
    Logger.log({
      service,
      message: LoggerMessages.CompleteSignUpSendQuizResultError,
      payload: { userId, result, error },
    })
  return sendQuizResultOnce(sendQuizResult, { userId, result: { ...result, userId }, onError })
}

/** Marks the registration as complete. Call this only after the server has accepted the quiz result. */
const finishRegistration = async (result: QuizResult, signUp: SignUp) => {
  const { userId, getTotemsConfig, updateKnownTotems, setRegistrationStep } = signUp
  const { [result.totemId]: totem } = await getTotemsConfig()
  if (!isStillSignedIn(signUp)) return
  updateKnownTotems({ userId, totemId: result.totemId })
  if (totem?.preferredTotemId) updateKnownTotems({ userId, totemId: totem.preferredTotemId })
  setRegistrationStep(REGISTRATION_COMPLETED)
}

/**
 * Completes a sign-up after the account was created. The user is signed in even if the profile or the quiz result
 * couldn't be saved.
 */
export const completeSignUpAnGoToApp = async (signUp: SignUp) => {
  const result = signUp.getQuizResult()
  const delivery = sendResult(result, signUp)
  await Promise.all([firstValueFrom(race(delivery, timer(LONGEST_WAIT_FOR_TOTEM))), sendProfile(signUp)])
  if (!isStillSignedIn(signUp)) return
  loginState.setLoggedIn(true)
  if (result && (await delivery)) await finishRegistration(result, signUp)
}
