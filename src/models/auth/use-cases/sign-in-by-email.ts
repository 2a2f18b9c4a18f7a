import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { statusOf } from '@/core/errors'
import { createUseCase } from '@/core/framework'
import { EmailMessages, LoggerServices } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { AuthFailure, answerText, failureText } from '../auth-failure'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors, AuthMethods } from '../auth-state'
import { login } from '../login'
import { openExistingAccount, sessionIn, storeSession } from '../session'

export interface EmailAndPassword {
  email: string
  password: string
}

const service = LoggerServices.EmailSignIn

export const enterByEmail = async (
  { email, password }: EmailAndPassword,
  { deps, label, request }: Pick<Work<AuthDeps>, 'deps' | 'label' | 'request'>,
) => {
  const answer = await request(() => deps.signInByEmail(email, password).pipe(withNetworkTimeout())).catch((error) => {
    const isWrongEmail = statusOf(error) === 401
    throw new AuthFailure(isWrongEmail ? AuthErrors.EmailSignInWrongCredentials : AuthErrors.Unknown, {
      service,
      message: EmailMessages.EmailSignInCaseError,
      payload: { error: failureText(error), isWrongEmail },
    })
  })

  const session = sessionIn(answer, AuthMethods.SignInPassword)
  if (!session) {
    const payload = { response: answerText(answer.response) }
    throw new AuthFailure(AuthErrors.Unknown, { service, message: EmailMessages.EmailNoTokenAndUserIdError, payload })
  }
  await request(() => storeSession(session))
  openExistingAccount(deps, label, session)
  login.setLoggedIn(true)
  Annals.trackEvent(AnnalsEvents.SignIn, { appVersion: config.config.appVersion, authMethod: 'email' })
}

export const { action: signInByEmailAction } = createUseCase(
  'auth.sign-in-by-email',
  latest((credentials: EmailAndPassword, work: Work<AuthDeps>) => {
    work.deps.resetError(work.label)
    return enterByEmail(credentials, work)
  }),
)
