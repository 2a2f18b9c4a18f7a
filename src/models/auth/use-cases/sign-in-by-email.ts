import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { statusOf } from '@/core/errors'
import { createUseCase } from '@/core/framework'
import { EmailMessages, LoggerServices } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { AuthFailure, errorToText, responseToText } from '../auth-failure'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors, AuthMethods } from '../auth-state'
import { loginState } from '../login-state'
import { openExistingAccount, parseSession, storeSession } from '../session'

export interface EmailAndPassword {
  email: string
  password: string
}

const service = LoggerServices.EmailSignIn

export const openSessionByEmail = async (
  { email, password }: EmailAndPassword,
  { deps, label, request }: Pick<Work<AuthDeps>, 'deps' | 'label' | 'request'>,
) => {
  const answer = await request(() => deps.signInByEmail(email, password).pipe(withNetworkTimeout())).catch((error) => {
    const isWrongEmail = statusOf(error) === 401
    throw new AuthFailure(isWrongEmail ? AuthErrors.EmailSignInWrongCredentials : AuthErrors.Unknown, {
      service,
      message: EmailMessages.EmailSignInCaseError,
      payload: { error: errorToText(error), isWrongEmail },
    })
  })

  const session = parseSession(answer, AuthMethods.SignInPassword)
  if (!session) {
    const payload = { response: responseToText(answer.response) }
    throw new AuthFailure(AuthErrors.Unknown, { service, message: EmailMessages.EmailNoTokenAndUserIdError, payload })
  }
  await request(() => storeSession(session))
  openExistingAccount(deps, label, session)
  loginState.setLoggedIn(true)
  Annals.trackEvent(AnnalsEvents.SignIn, { appVersion: config.config.appVersion, authMethod: 'email' })
}

export const { action: signInByEmailAction } = createUseCase(
  'auth.sign-in-by-email',
  latest((credentials: EmailAndPassword, work: Work<AuthDeps>) => {
    work.deps.resetError(work.label)
    return openSessionByEmail(credentials, work)
  }),
)
