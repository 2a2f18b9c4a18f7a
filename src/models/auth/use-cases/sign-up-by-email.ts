import { catchError, type Observable, tap } from 'rxjs'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { statusOf } from '@/core/errors'
import { type Action, createUseCase } from '@/core/framework'
import { EmailMessages, LoggerServices } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { isUndecided, unlessCreating, whileCreating } from '../account-creation'
import { AuthFailure, answerText, failureText } from '../auth-failure'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors, AuthMethods } from '../auth-state'
import { completeSignUpAnGoToApp } from '../complete-sign-up'
import { openSession, sessionIn, storeSession } from '../session'
import type { EmailAndPassword } from './sign-in-by-email'

const kinds: Partial<Record<number, AuthErrors>> = {
  400: AuthErrors.EmailSignUpAlreadyTaken,
  401: AuthErrors.EmailSignInWrongCredentials,
}

/**
 * The address of an attempt whose answer got lost. When it is "taken" the next time, it may have been taken by its
 * owner a moment ago: then the password opens the account.
 */
let undecidedAddress: string | undefined

const createOrOpen = (deps: AuthDeps, { email, password }: EmailAndPassword) => {
  const openOwn = (refusal: unknown) =>
    deps.signInByEmail(email, password).pipe(
      catchError((error) => {
        throw statusOf(error) === 401 ? refusal : error
      }),
    )
  return whileCreating(
    deps.signUpByEmail(email, password).pipe(
      catchError((refusal) => {
        const status = statusOf(refusal)
        if (status === 400 && email === undecidedAddress) return openOwn(refusal)
        undecidedAddress = isUndecided(status) ? email : undefined
        throw refusal
      }),
      tap(() => {
        undecidedAddress = undefined
      }),
    ),
  )
}

const signUp = latest(async (typed: EmailAndPassword, { deps, label, request }: Work<AuthDeps>) => {
  const service = LoggerServices.EmailSignUp
  const answer = await request(() => createOrOpen(deps, typed)).catch((error) => {
    const status = statusOf(error)
    throw new AuthFailure(kinds[status ?? 0] ?? AuthErrors.Unknown, {
      service,
      message: EmailMessages.EmailSignUpCaseError,
      payload: { error: failureText(error), isEmailTaken: status === 400, isWrongEmail: status === 401 },
    })
  })

  const session = sessionIn(answer, AuthMethods.SignUpPassword)
  if (!session) {
    const payload = { response: answerText(answer.response) }
    throw new AuthFailure(AuthErrors.Unknown, { service, message: EmailMessages.EmailNoTokenAndUserIdError, payload })
  }
  await request(() => whileCreating(storeSession(session)))
  openSession(deps, label, session)
  Annals.trackEvent(AnnalsEvents.SignUp, { appVersion: config.config.appVersion, authMethod: 'email' })
  void completeSignUpAnGoToApp({ ...deps, userId: session.id })
})

export const { action: signUpByEmailAction } = createUseCase(
  'auth.sign-up-by-email',
  (action$: Observable<Action<EmailAndPassword>>, deps: AuthDeps) => signUp(action$.pipe(unlessCreating()), deps),
)
