import { afterAll, afterEach, beforeAll, beforeEach, expect, vi } from 'vitest'
import type { QuizResult } from '@/api/rest/records'
import { connectToBackEnd } from '@/api/testing/back-end'
import { TotemType } from '@/core/enums'
import type { ActionOptions } from '@/core/framework'
import { NetInfo } from '@/core/net-info'
import type { SendQuizResult } from '@/models/quiz/use-cases/send-quiz-result'
import { providerSignIn } from '@/platform/provider-sign-in'
import type { BackEnd } from '../../../../server/back-end'
import { ANNA_ID } from '../../../../server/testing/client'
import { authApi } from '../auth-api'
import type { AuthPartners } from '../auth-reducers'
import type { AuthErrors } from '../auth-state'
import { createAuthModel } from '../create-auth-model'
import { login } from '../login'

export const anna = { id: ANNA_ID, email: 'anna@example.org', password: 'secret1' }
export const nina = { email: 'newcomer@example.org', password: 'secret1' }
export const quizResult: QuizResult = { totemId: TotemType.Kittysu, mentalAge: 24, level: 'purple' }

export const accept = ({ onAccepted, options }: SendQuizResult) => {
  onAccepted?.()
  options?.finalize?.()
}

const endAtOnce = ({ options }: ActionOptions) => options?.finalize?.()

/** The auth model of a visitor who has done the quiz, before a back end of its own; anew for each test. */
export const phone = {
  auth: {} as ReturnType<typeof createAuthModel>,
  backEnd: {} as BackEnd,
  registrationStep: '',
  sendQuizResult: accept,
  updateUser: endAtOnce,

  restart: (outside: Partial<typeof authApi> = {}, kits: Partial<typeof providerSignIn> = {}) => {
    phone.auth.dispose?.()
    phone.auth = createAuthModel(partners, {
      api: { ...authApi, ...outside },
      providerSignIn: { ...providerSignIn, ...kits },
    })
  },
  requests: (method: string, path: string | RegExp) => phone.backEnd.requests.find({ method, path }),
  /** What the back end keeps for this device. */
  externalToken: () => [...phone.backEnd.world.deviceTokens.values()][0] ?? null,
}

const partners: AuthPartners = {
  sendQuizResult: (payload) => phone.sendQuizResult(payload),
  updateUser: (payload) => phone.updateUser(payload),
  updateKnownTotems: () => {},
  setRegistrationStep: (step) => {
    phone.registrationStep = step
  },
  resetRegistrationStep: () => {
    phone.registrationStep = ''
  },
  getTotemsConfig: async () => ({}),
  getQuizResult: () => quizResult,
  getStreamingJWT: () => 'jwt',
}

export const signedIn = () => vi.waitFor(() => expect(login.isLoggedIn).toBe(true))
export const failedWith = (error: AuthErrors) => vi.waitFor(() => expect(phone.auth.selectors.error).toBe(error))
/** Long enough for whatever shouldn't happen. */
export const aMoment = () => new Promise((passed) => setTimeout(passed, 20))

beforeAll(async () => {
  phone.backEnd = await connectToBackEnd()
})
afterAll(() => phone.backEnd.close())

beforeEach(() => {
  phone.registrationStep = 'SignUpAndSave'
  phone.sendQuizResult = accept
  phone.updateUser = endAtOnce
  login.setLoggedIn(false)
  phone.restart()
})
afterEach(async () => {
  phone.backEnd.faults.clear()
  phone.auth.actions.logout()
  NetInfo.start().unsubscribe() // announces a connection
  await vi.waitFor(() => expect(phone.externalToken()).toBeNull())
  phone.backEnd.requests.clear()
})
