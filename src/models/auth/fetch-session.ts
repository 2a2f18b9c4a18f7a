import { catchError, defer, map, timeout } from 'rxjs'
import { statusOf } from '@/core/errors'
import { Logger, LoggerServices, RegistrationMessages, TokenMessages } from '@/core/logger'
import { AuthFailure, errorToText, responseToText } from './auth-failure'
import type { AuthDeps } from './auth-reducers'
import { AuthErrors, AuthMethods } from './auth-state'
import { parseSession } from './session'

export interface StoredSession {
  token: string
  userId?: string
  /**
   * In ms. How long to wait for the server's response. Use a short time if the phone can open the session without the
   * server.
   */
  patience?: number
}

/** In ms. How long a check of a session token waits for the server's response, unless `patience` is set. */
const LONGEST_WAIT = 15_000

export const logAuthByToken = (payload: { success: boolean; delay: number; userId?: string }) =>
  Logger.log({ service: LoggerServices.RegistrationTracking, message: RegistrationMessages.AuthorizeByToken, payload })

/** Fetches the session that belongs to a token: the user's id, e-mail address and roles. */
export const fetchSession = (
  { authorizeByToken }: AuthDeps,
  { token, userId, patience = LONGEST_WAIT }: StoredSession,
) =>
  defer(() => {
    const begin = Date.now()
    const failure = (kind: AuthErrors, message: TokenMessages, details: object) => {
      const delay = Date.now() - begin
      if (kind === AuthErrors.WrongToken) logAuthByToken({ success: false, userId, delay })
      return new AuthFailure(kind, { service: LoggerServices.TokenSignIn, message, payload: { ...details, delay } })
    }

    return authorizeByToken(token).pipe(
      timeout(patience),
      catchError((error) => {
        const isWrongToken = statusOf(error) === 401
        const kind = isWrongToken ? AuthErrors.WrongToken : AuthErrors.Unknown
        throw failure(kind, TokenMessages.TokenSignInCaseError, { error: errorToText(error), isWrongToken })
      }),
      map((answer) => {
        const session = parseSession(answer, AuthMethods.SignInToken, token)
        if (session) return { session, delay: Date.now() - begin }
        throw failure(AuthErrors.Unknown, TokenMessages.TokenNoIdError, { response: responseToText(answer.response) })
      }),
    )
  })

/** Whether the session token was refused. After other errors, the token may still be valid. */
export const isTokenRefused = (error: unknown) => error instanceof AuthFailure && error.kind === AuthErrors.WrongToken
