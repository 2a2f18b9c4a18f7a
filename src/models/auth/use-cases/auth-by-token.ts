import { interval, type Observable, using } from 'rxjs'
import { statusOf } from '@/core/errors'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { Logger, LoggerServices, RegistrationMessages, TokenMessages } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { AuthFailure, answerText, failureText } from '../auth-failure'
import { sessionRefused$ } from '../auth-news'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors, AuthMethods } from '../auth-state'
import { resumeSignUp } from '../complete-sign-up'
import { login } from '../login'
import { forgetSession, openSession, sessionIn } from '../session'

interface TokenSignIn extends ActionOptions {
  token: string
  userId?: string
}

const SECONDS = 5

const logAuthByToken = (payload: { success: boolean; delay: number; userId?: string }) =>
  Logger.log({ service: LoggerServices.RegistrationTracking, message: RegistrationMessages.AuthorizeByToken, payload })

/** Tells every five seconds how long the person has been looking at the loading screen. */
const logAuthByTokenDelay = <T>(answer$: Observable<T>) =>
  using(
    () =>
      interval(SECONDS * 1000).subscribe((count) =>
        Logger.log({
          service: LoggerServices.RegistrationTracking,
          message: RegistrationMessages.AuthorizeByTokenDelay,
          payload: { delay: `${SECONDS * (count + 1)} seconds` },
        }),
      ),
    () => answer$,
  )

/** Goes on with the session of the last start. */
export const { useCase: authByTokenUseCase, action: authByTokenAction } = createUseCase(
  'auth.authorize-by-token',
  latest(async ({ token, userId }: TokenSignIn, { deps, label, request }: Work<AuthDeps>) => {
    const begin = Date.now()
    const service = LoggerServices.TokenSignIn

    const answer = await request(() => logAuthByTokenDelay(deps.authorizeByToken(token))).catch((error) => {
      const delay = Date.now() - begin
      const isWrongToken = statusOf(error) === 401
      if (isWrongToken) {
        forgetSession()
        logAuthByToken({ success: false, userId, delay })
        sessionRefused$.next()
      }
      throw new AuthFailure(isWrongToken ? AuthErrors.WrongToken : AuthErrors.Unknown, {
        service,
        message: TokenMessages.TokenSignInCaseError,
        payload: { error: failureText(error), isWrongToken, delay },
      })
    })

    const delay = Date.now() - begin
    const session = sessionIn(answer, AuthMethods.SignInToken, token)
    if (!session) {
      const payload = { delay, response: answerText(answer.response) }
      throw new AuthFailure(AuthErrors.Unknown, { service, message: TokenMessages.TokenNoIdError, payload })
    }
    openSession(deps, label, session)
    logAuthByToken({ success: true, delay })
    void resumeSignUp({ ...deps, userId: session.id })
    login.setLoggedIn(true)
  }),
)
