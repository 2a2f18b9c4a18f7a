import { mergeMap, of, throwError } from 'rxjs'
import { statusOf } from '@/core/errors'
import { createUseCase, type RetryStrategy } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import { inTime } from '@/models/catalogue/in-time'
import { AuthFailure } from '../auth-failure'
import { emailChanged$, passwordChanged$ } from '../auth-news'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors } from '../auth-state'
import { identify } from '../identify'
import { storeToPersistence } from '../session'

const keepEmail = ({ deps, label }: Work<AuthDeps>, email: string) => {
  deps.setEmail(label, { email })
  storeToPersistence(deps.getState())
}

/** A change may have arrived though its answer got lost, so the address that the account has now is the one to show. */
const isEmailNow = async (email: string, work: Work<AuthDeps>) => {
  const { id: userId, token } = work.deps.getState()
  const answer = await work.request(() => identify(work.deps, { userId, token })).catch(() => undefined)
  if (answer) keepEmail(work, answer.session.email)
  return answer?.session.email === email
}

export const { action: changeEmailAction } = createUseCase(
  'auth.change-email',
  inOrder(async (typed: { email: string }, work: Work<AuthDeps>) => {
    const { deps, request } = work
    const email = typed.email.trim()
    try {
      await request(() => deps.apiPatchIdentity({ email }).pipe(inTime()))
      keepEmail(work, email)
    } catch (error) {
      if (!(await isEmailNow(email, work)))
        throw new AuthFailure(statusOf(error) === 400 ? AuthErrors.EmailIsAlreadyTaken : AuthErrors.ChangeEmailError)
    }
    emailChanged$.next()
  }),
)

/** What nobody can read back is sent again: if it had arrived, it only says so now. */
const onceMoreUnanswered: RetryStrategy = (error$) =>
  error$.pipe(
    mergeMap((error, index) => (index === 0 && statusOf(error) === undefined ? of(true) : throwError(() => error))),
  )

export const { action: changePasswordAction } = createUseCase(
  'auth.change-password',
  inOrder(async (typed: { password: string }, { deps, label, request }: Work<AuthDeps>) => {
    const password = typed.password.trim()
    await request(() => deps.apiPatchIdentity({ password }).pipe(inTime()), onceMoreUnanswered).catch(() => {
      throw new AuthFailure(AuthErrors.ChangePasswordError)
    })
    deps.setPasswordChanged(label, true)
    passwordChanged$.next()
  }),
)
