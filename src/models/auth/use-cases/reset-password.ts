import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { statusOf } from '@/core/errors'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import { AuthFailure } from '../auth-failure'
import { passwordChanged$ } from '../auth-news'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors } from '../auth-state'
import { sendNewPassword } from './change-identity'
import { openSessionByEmail } from './sign-in-by-email'

interface ResetPassword extends ActionOptions {
  /** The token from the link in the reset e-mail. */
  token: string
  email: string
  password: string
}

/** Sets a new password, and then signs the user in with this password. If a step fails, the model's `error` is set. */
export const { action: resetPasswordAction } = createUseCase(
  'auth.reset-password',
  latest(async ({ token, email, password }: ResetPassword, work: Work<AuthDeps>) => {
    const { deps, label, request } = work
    deps.resetError(label)

    await request(() => deps.authorizeByToken(token).pipe(withNetworkTimeout())).catch((error) => {
      throw new AuthFailure(statusOf(error) === 401 ? AuthErrors.WrongToken : AuthErrors.Unknown)
    })
    await sendNewPassword(work, password, token)
    passwordChanged$.next()
    await openSessionByEmail({ email, password }, work)
  }),
)
