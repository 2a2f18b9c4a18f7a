import { Annals, AnnalsEvents } from '@/core/analytics'
import type { OAuthSystems } from '@/models/auth/auth-state'

export const reportFinished = () => Annals.trackEventWithoutAuth(AnnalsEvents.FinishQuizButtonPressed)

export const reportSignUp = (signUpMethod: OAuthSystems | 'email') =>
  Annals.trackEventWithoutAuth(AnnalsEvents.SignUpButtonPressed, { signUpMethod })

export const reportRetry = () => Annals.trackEventWithoutAuth(AnnalsEvents.RetryQuiz)
