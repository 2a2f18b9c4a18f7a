import type { BehaviorSubject } from 'rxjs'
import type { ProfileChange, QuizResult } from '@/api/rest/records'
import { type ActionOptions, createReducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { SendQuizResultPayload } from '@/models/quiz/use-cases/send-quiz-result'
import type { ProviderSignIn } from '@/platform/provider-sign-in'
import type { AuthApi } from './auth-api'
import { type AuthState, initialize, reset, resetError, setEmail, setError, setPasswordChanged } from './auth-state'

export const createAuthReducers = (subject: BehaviorSubject<AuthState>) => ({
  initialize: createReducer('auth.initialize', initialize, subject),
  reset: createReducer('auth.reset', reset, subject),
  setError: createReducer('auth.set-error', setError, subject),
  resetError: createReducer('auth.reset-error', resetError, subject),
  setEmail: createReducer('auth.set-email', setEmail, subject),
  setPasswordChanged: createReducer('auth.set-password-changed', setPasswordChanged, subject),
})

/** Functions of other models that the auth model calls. */
export interface AuthModelOptions {
  sendQuizResult: (payload: SendQuizResultPayload) => void
  updateUser: (payload: { user: ProfileChange; onError?: (error: string) => void } & ActionOptions) => void
  updateKnownTotems: (payload: { userId: string; totemId: string }) => void
  setRegistrationStep: (step: string) => void
  resetRegistrationStep: () => void
  getTotemsConfig: () => Promise<Partial<Record<string, { preferredTotemId?: string }>>>
  getQuizResult: () => QuizResult | null
  getStreamingJWT: () => string
}

export interface AuthDeps extends AuthApi, AuthModelOptions, ActionWorkDeps, ReturnType<typeof createAuthReducers> {
  getCurrentUserId: () => string
  getState: () => AuthState
  providerSignIn: ProviderSignIn
}
