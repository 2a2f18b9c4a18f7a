import { afterAll, afterEach, beforeAll, beforeEach, expect, vi } from 'vitest'
import type { QuizResult } from '@/api/rest/records'
import { connectToBackEnd } from '@/api/testing/back-end'
import { TotemType } from '@/core/enums'
import type { ActionOptions } from '@/core/framework'
import { NetInfo } from '@/core/net-info'
import type { SendQuizResultPayload } from '@/models/quiz/use-cases/send-quiz-result'
import { providerSignIn } from '@/platform/provider-sign-in'
import type { BackEnd } from '../../../../server/back-end'
import { ANNA_ID } from '../../../../server/testing/client'
import { authApi } from '../auth-api'
import type { AuthModelOptions } from '../auth-reducers'
import type { AuthErrors } from '../auth-state'
import { createAuthModel } from '../create-auth-model'
import { loginState } from '../login-state'

export const annaAccount = { id: ANNA_ID, email: 'anna@example.org', password: 'secret1' }
export const ninaAccount = { email: 'newcomer@example.org', password: 'secret1' }
export const testQuizResult: QuizResult = { totemId: TotemType.Kittysu, mentalAge: 24, level: 'purple' }

export const acceptQuizResult = ({ onAccepted, options }: SendQuizResultPayload) => {
  onAccepted?.()
  options?.finalize?.()
}

const endAtOnce = ({ options }: ActionOptions) => options?.finalize?.()

/**
 * A phone with the auth model and a stand-in server. The user has done the quiz, but isn't signed in. Each test gets a
 * new model.
 */
export const simulatedPhone = {
  auth: {} as ReturnType<typeof createAuthModel>,
  backEnd: {} as BackEnd,
  registrationStep: '',
  sendQuizResult: acceptQuizResult,
  updateUser: endAtOnce,

  restart: (outside: Partial<typeof authApi> = {}, sdks: Partial<typeof providerSignIn> = {}) => {
    simulatedPhone.auth.dispose?.()
    simulatedPhone.auth = createAuthModel(partners, {
      api: { ...authApi, ...outside },
      providerSignIn: { ...providerSignIn, ...sdks },
    })
  },
  requests: (method: string, path: string | RegExp) => simulatedPhone.backEnd.requests.find({ method, path }),
  /** The session token that the server stores for this phone, or null. */
  externalToken: () => [...simulatedPhone.backEnd.world.deviceTokens.values()][0] ?? null,
}

const partners: AuthModelOptions = {
  sendQuizResult: (payload) => simulatedPhone.sendQuizResult(payload),
  updateUser: (payload) => simulatedPhone.updateUser(payload),
  updateKnownTotems: () => {},
  setRegistrationStep: (step) => {
    simulatedPhone.registrationStep = step
  },
  resetRegistrationStep: () => {
    simulatedPhone.registrationStep = ''
  },
  getTotemsConfig: async () => ({}),
  getQuizResult: () => testQuizResult,
  getStreamingJWT: () => 'jwt',
}

export const waitForSignIn = () => vi.waitFor(() => expect(loginState.isLoggedIn).toBe(true))
export const waitForAuthError = (error: AuthErrors) =>
  vi.waitFor(() => expect(simulatedPhone.auth.selectors.error).toBe(error))
/** Waits for 20 ms, so that a test can check that nothing has happened. */
export const waitBriefly = () => new Promise((passed) => setTimeout(passed, 20))

beforeAll(async () => {
  simulatedPhone.backEnd = await connectToBackEnd()
})
afterAll(() => simulatedPhone.backEnd.close())

beforeEach(() => {
  simulatedPhone.registrationStep = 'SignUpAndSave'
  simulatedPhone.sendQuizResult = acceptQuizResult
  simulatedPhone.updateUser = endAtOnce
  loginState.setLoggedIn(false)
  simulatedPhone.restart()
})
afterEach(async () => {
  simulatedPhone.backEnd.faults.clear()
  simulatedPhone.auth.actions.logout()
  NetInfo.start().unsubscribe()
  await vi.waitFor(() => expect(simulatedPhone.externalToken()).toBeNull())
  simulatedPhone.backEnd.requests.clear()
})
