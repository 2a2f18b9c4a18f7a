import { of, switchMap, throwError } from 'rxjs'
import { afterAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { api } from '@/api/rest'
import { outcomeOf, promisifyAction } from '@/core/framework'
import { authApi } from './auth-api'
import { emailChanged$, passwordChanged$ } from './auth-news'
import { AuthErrors } from './auth-state'
import { loginState } from './login-state'
import { annaAccount, ninaAccount, simulatedPhone, waitForAuthError, waitForSignIn } from './testing/simulated-phone'

describe('resetting the password', () => {
  const news = vi.fn()
  const listening = [passwordChanged$.subscribe(() => news('password')), emailChanged$.subscribe(() => news('email'))]
  beforeEach(() => news.mockClear())
  afterAll(() => {
    for (const subscription of listening) subscription.unsubscribe()
  })

  const aResetLink = async () => {
    await api.reminders().password.post({ type: 'password', email: ninaAccount.email })
    const [mail] = simulatedPhone.backEnd.world.mails.slice(-1)
    return new URL(mail?.link ?? '').searchParams.get('token') ?? ''
  }

  it.each([0, 1])('signs the user in with the new password after %i lost responses', async (losses) => {
    let left = losses
    const lose = () => throwError(() => new Error('No answer'))
    simulatedPhone.restart({
      apiPatchIdentity: (...change) =>
        authApi.apiPatchIdentity(...change).pipe(switchMap((answer) => (left-- > 0 ? lose() : of(answer)))),
    })
    const password = 'secret2'
    await promisifyAction(simulatedPhone.auth.actions.resetPassword, {
      token: await aResetLink(),
      email: ninaAccount.email,
      password,
    })
    await waitForSignIn()
    expect(news.mock.calls).toEqual([['password']])

    simulatedPhone.auth.actions.changePassword({ password: ' secret1 ' })
    await vi.waitFor(() => expect(simulatedPhone.auth.store.auth.state.passwordChanged).toBe(true))
    expect(news).toHaveBeenCalledTimes(2)
  })

  it.each([
    ['the link has expired', { method: 'GET', path: '/identity' }, 401, AuthErrors.WrongToken],
    ['the link can’t be checked', { method: 'GET', path: '/identity' }, 500, AuthErrors.Unknown],
    ['the server refuses the change', { method: 'PATCH', path: '/identity' }, 400, AuthErrors.ChangePasswordError],
  ])('fails with an error when %s', async (_, match, status, error) => {
    const token = await aResetLink()
    simulatedPhone.backEnd.faults.fail(match, status)
    await promisifyAction(simulatedPhone.auth.actions.resetPassword, {
      token,
      email: ninaAccount.email,
      password: 'secret3',
    })

    expect(simulatedPhone.auth.selectors.error).toBe(error)
    expect(simulatedPhone.requests('PATCH', '/identity')).toHaveLength(match.method === 'PATCH' ? 1 : 0)
    expect(news).not.toHaveBeenCalled()
    expect(loginState.isLoggedIn).toBe(false)
  })
})

it.each<[string, () => void]>([
  ['a sign-in by e-mail', () => simulatedPhone.auth.actions.signInByEmail(ninaAccount)],
  ['a sign-in with Apple', () => simulatedPhone.auth.actions.signInByApple()],
  ['a sign-up with Apple', () => simulatedPhone.auth.actions.signUpByApple()],
  ['a password reset', () => simulatedPhone.auth.actions.resetPassword({ token: 'token', ...ninaAccount })],
])('sets an error if the server doesn’t respond to %s within 15 seconds', async (_, signIn) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
  onTestFinished(() => void vi.useRealTimers())
  const logIn = async () => ({ user: 'nina', identityToken: 'ninas-token' })
  simulatedPhone.restart({}, { apple: { logIn, getCredentialState: async () => 'authorized' } })
  simulatedPhone.backEnd.faults.silence({ path: '/identity' })
  signIn()
  await vi.advanceTimersByTimeAsync(15_000)
  expect(simulatedPhone.auth.selectors.error).toBeDefined()
})

it('changes the e-mail address only if no other account uses the new address', async () => {
  simulatedPhone.auth.actions.signInByEmail(ninaAccount)
  await waitForSignIn()
  simulatedPhone.auth.actions.changeEmail({ email: annaAccount.email })
  await waitForAuthError(AuthErrors.EmailIsAlreadyTaken)
  expect(simulatedPhone.auth.store.auth.state.email).toBe(ninaAccount.email)
  expect(loginState.isLoggedIn).toBe(true)

  simulatedPhone.auth.actions.changeEmail({ email: 'nina@example.org' })
  await vi.waitFor(() => expect(simulatedPhone.auth.store.auth.state.email).toBe('nina@example.org'))
  expect(simulatedPhone.auth.selectors.error).toBeUndefined()
  simulatedPhone.auth.actions.changeEmail(ninaAccount)
  await vi.waitFor(() => expect(simulatedPhone.auth.store.auth.state.email).toBe(ninaAccount.email))
})

it('completes a change of the e-mail address or password after a lost response', async () => {
  const losses = vi.fn(() => throwError(() => new Error('No answer')))
  const loseFirst: typeof authApi.apiPatchIdentity = (change) =>
    authApi
      .apiPatchIdentity(change)
      .pipe(switchMap((answer) => (losses.mock.calls.length === 0 ? losses() : of(answer))))

  simulatedPhone.restart({ apiPatchIdentity: loseFirst })
  simulatedPhone.auth.actions.signInByEmail(ninaAccount)
  await vi.waitFor(() => expect(simulatedPhone.auth.selectors.userId).not.toBe(''))
  expect(await outcomeOf(simulatedPhone.auth.actions.changeEmail, { email: 'nina@example.org' })).toBe('done')
  expect(simulatedPhone.auth.store.auth.state.email).toBe('nina@example.org')

  losses.mockClear()
  expect(await outcomeOf(simulatedPhone.auth.actions.changePassword, { password: 'secret4' })).toBe('done')
  expect(losses).toHaveBeenCalledOnce()
  await outcomeOf(simulatedPhone.auth.actions.changePassword, ninaAccount)
  await outcomeOf(simulatedPhone.auth.actions.changeEmail, ninaAccount)
})
