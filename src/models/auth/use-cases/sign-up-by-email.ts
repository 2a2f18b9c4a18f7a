import { map, type Observable } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { statusOf } from '@/core/errors'
import { type Action, createUseCase } from '@/core/framework'
import { EmailMessages, LoggerServices } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { createAccount, ignoreSimultaneousSignUps, runSignUpStep } from '../account-creation'
import { AuthFailure, errorToText, responseToText } from '../auth-failure'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors, AuthMethods } from '../auth-state'
import { completeSignUpAnGoToApp } from '../complete-sign-up'
import { openAccountAfterSignUp, openSession, parseSession, storeSession } from '../session'
import type { EmailAndPassword } from './sign-in-by-email'

const kinds: Partial<Record<number, AuthErrors>> = {
  400: AuthErrors.EmailSignUpAlreadyTaken,
  401: AuthErrors.EmailSignInWrongCredentials,
}

/** Creates an account. If the e-mail address belongs to an existing account, tries to sign in to this account. */
const findOrCreate = async (work: Work<AuthDeps>, { email, password }: EmailAndPassword) => {
  const { deps, request } = work
  const create = () => deps.signUpByEmail(email, password).pipe(map((answer) => ({ answer, isNew: true })))
  const find = () =>
    deps.signInByEmail(email, password).pipe(
      withNetworkTimeout(),
      map((answer) => ({ answer, isNew: false })),
    )
  try {
    return await createAccount(work, { create, find })
  } catch (refusal) {
    if (statusOf(refusal) !== 400) throw refusal
    return await request(() => runSignUpStep(find)).catch((error) => {
      throw statusOf(error) === 401 ? refusal : error
    })
  }
}

const signUp = latest(async (typed: EmailAndPassword, work: Work<AuthDeps>) => {
  const { deps, label, request } = work
  const service = LoggerServices.EmailSignUp
  const { answer, isNew } = await findOrCreate(work, typed).catch((error) => {
    const status = statusOf(error)
    throw new AuthFailure(kinds[status ?? 0] ?? AuthErrors.Unknown, {
      service,
      message: EmailMessages.EmailSignUpCaseError,
      payload: { error: errorToText(error), isEmailTaken: status === 400, isWrongEmail: status === 401 },
    })
  })

  const session = parseSession(answer, isNew ? AuthMethods.SignUpPassword : AuthMethods.SignInPassword)
  if (!session) {
    const payload = { response: responseToText(answer.response) }
    throw new AuthFailure(AuthErrors.Unknown, { service, message: EmailMessages.EmailNoTokenAndUserIdError, payload })
  }
  await request(() => runSignUpStep(() => storeSession(session)))
  if (isNew) {
    openSession(deps, label, session)
    void completeSignUpAnGoToApp({ ...deps, userId: session.id })
  } else {
    openAccountAfterSignUp(deps, label, session)
  }
  const event = isNew ? AnnalsEvents.SignUp : AnnalsEvents.SignIn
  Annals.trackEvent(event, { appVersion: config.config.appVersion, authMethod: 'email' })
})

export const { action: signUpByEmailAction } = createUseCase(
  'auth.sign-up-by-email',
  (action$: Observable<Action<EmailAndPassword>>, deps: AuthDeps) =>
    signUp(action$.pipe(ignoreSimultaneousSignUps()), deps),
)
