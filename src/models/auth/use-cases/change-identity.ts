import { map, tap } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { statusOf } from '@/core/errors'
import { createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { inOrder, type Work } from '@/core/work'
import { AuthFailure } from '../auth-failure'
import { emailChanged$, isEmailChanging$, passwordChanged$ } from '../auth-news'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors } from '../auth-state'
import { fetchSession } from '../fetch-session'
import { storeToPersistence } from '../session'

const keepEmail = ({ deps, label }: Work<AuthDeps>, email: string) => {
  deps.setEmail(label, { email })
  storeToPersistence(deps.getState())
}

/** Fetches and stores the account's current e-mail address. */
const readEmail = (work: Work<AuthDeps>) => {
  const { id: userId, token } = work.deps.getState()
  return fetchSession(work.deps, { userId, token }).pipe(
    map(({ session }) => session.email),
    tap((email) => keepEmail(work, email)),
  )
}

export const { action: changeEmailAction } = createUseCase(
  'auth.change-email',
  inOrder(async (typed: { email: string }, work: Work<AuthDeps>) => {
    const { deps } = work
    const email = typed.email.trim()
    isEmailChanging$.next(true)
    await makeSure(work, {
      write: () => deps.apiPatchIdentity({ email }).pipe(withNetworkTimeout()),
      check: () => readEmail(work).pipe(map((now) => now === email)),
    }).catch((error) => {
      isEmailChanging$.next(false)
      throw new AuthFailure(statusOf(error) === 400 ? AuthErrors.EmailIsAlreadyTaken : AuthErrors.ChangeEmailError)
    })
    keepEmail(work, email)
    emailChanged$.next()
    isEmailChanging$.next(false)
  }),
)

/** Changes the password. If no response arrives, sends the change again. */
export const sendNewPassword = (work: Work<AuthDeps>, typed: string, token?: string) => {
  const change = () => work.deps.apiPatchIdentity({ password: typed.trim() }, token).pipe(withNetworkTimeout())
  return makeSure(work, {
    write: change,
    check: change,
    isClear: (error) => statusOf(error) !== undefined,
  }).catch(() => {
    throw new AuthFailure(AuthErrors.ChangePasswordError)
  })
}

export const { action: changePasswordAction } = createUseCase(
  'auth.change-password',
  inOrder(async ({ password }: { password: string }, work: Work<AuthDeps>) => {
    await sendNewPassword(work, password)
    work.deps.setPasswordChanged(work.label, true)
    passwordChanged$.next()
  }),
)
