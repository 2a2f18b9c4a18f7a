import { Annals, AnnalsEvents } from '@/core/analytics'
import type { OAuthSystems } from '@/models/auth/auth-state'

export const trackQuizFinished = () => Annals.trackEventWithoutAuth(AnnalsEvents.FinishQuizButtonPressed)

export const trackSignUpPressed = (signUpMethod: OAuthSystems | 'email') =>
  Annals.trackEventWithoutAuth(AnnalsEvents.SignUpButtonPressed, { signUpMethod })

export const trackQuizRestarted = () => Annals.trackEventWithoutAuth(AnnalsEvents.RetryQuiz)
