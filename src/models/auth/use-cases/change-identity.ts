import { statusOf } from '@/core/errors'
import { createUseCase } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import { AuthFailure } from '../auth-failure'
import { emailChanged$, passwordChanged$ } from '../auth-news'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors } from '../auth-state'
import { storeToPersistence } from '../session'

export const { action: changeEmailAction } = createUseCase(
  'auth.change-email',
  inOrder(async (typed: { email: string }, { deps, label, request }: Work<AuthDeps>) => {
    const email = typed.email.trim()
    await request(() => deps.apiPatchIdentity({ email })).catch((error) => {
      throw new AuthFailure(statusOf(error) === 400 ? AuthErrors.EmailIsAlreadyTaken : AuthErrors.ChangeEmailError)
    })
    deps.setEmail(label, { email })
    storeToPersistence(deps.getState())
    emailChanged$.next()
  }),
)

export const { action: changePasswordAction } = createUseCase(
  'auth.change-password',
  inOrder(async ({ password }: { password: string }, { deps, label, request }: Work<AuthDeps>) => {
    await request(() => deps.apiPatchIdentity({ password: password.trim() })).catch(() => {
      throw new AuthFailure(AuthErrors.ChangePasswordError)
    })
    deps.setPasswordChanged(label, true)
    passwordChanged$.next()
  }),
)
