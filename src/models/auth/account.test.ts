import { of, switchMap, throwError } from 'rxjs'
import { afterAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { api } from '@/api/rest'
import { outcomeOf, promisifyAction } from '@/core/framework'
import { authApi } from './auth-api'
import { emailChanged$, passwordChanged$ } from './auth-news'
import { AuthErrors } from './auth-state'
import { login } from './login'
import { anna, failedWith, nina, phone, signedIn } from './testing/phone'

describe('a new password', () => {
  const news = vi.fn()
  const listening = [passwordChanged$.subscribe(() => news('password')), emailChanged$.subscribe(() => news('email'))]
  beforeEach(() => news.mockClear())
  afterAll(() => {
    for (const subscription of listening) subscription.unsubscribe()
  })

  const aResetLink = async () => {
    await api.reminders().password.post({ type: 'password', email: nina.email })
    const [mail] = phone.backEnd.world.mails.slice(-1)
    return new URL(mail?.link ?? '').searchParams.get('token') ?? ''
  }

  it.each([0, 1])('is set with the link of the mail, and signs in, after %i lost answers', async (losses) => {
    let left = losses
    const lose = () => throwError(() => new Error('No answer'))
    phone.restart({
      apiPatchIdentity: (...change) =>
        authApi.apiPatchIdentity(...change).pipe(switchMap((answer) => (left-- > 0 ? lose() : of(answer)))),
    })
    const password = 'secret2'
    await promisifyAction(phone.auth.actions.resetPassword, { token: await aResetLink(), email: nina.email, password })
    await signedIn()
    expect(news.mock.calls).toEqual([['password']])

    phone.auth.actions.changePassword({ password: ' secret1 ' })
    await vi.waitFor(() => expect(phone.auth.store.auth.state.passwordChanged).toBe(true))
    expect(news).toHaveBeenCalledTimes(2)
  })

  it.each([
    ['the link has expired', { method: 'GET', path: '/identity' }, 401, AuthErrors.WrongToken],
    ['the link can’t be checked', { method: 'GET', path: '/identity' }, 500, AuthErrors.Unknown],
    ['the change is refused', { method: 'PATCH', path: '/identity' }, 400, AuthErrors.ChangePasswordError],
  ])('ends with an error when %s', async (_, match, status, error) => {
    const token = await aResetLink()
    phone.backEnd.faults.fail(match, status)
    await promisifyAction(phone.auth.actions.resetPassword, { token, email: nina.email, password: 'secret3' })

    expect(phone.auth.selectors.error).toBe(error)
    expect(phone.requests('PATCH', '/identity')).toHaveLength(match.method === 'PATCH' ? 1 : 0)
    expect(news).not.toHaveBeenCalled()
    expect(login.isLoggedIn).toBe(false)
  })
})

it.each<[string, () => void]>([
  ['by e-mail', () => phone.auth.actions.signInByEmail(nina)],
  ['through others', () => phone.auth.actions.signInByApple()],
  ['through others for the first time', () => phone.auth.actions.signUpByApple()],
  ['with the link of a mail', () => phone.auth.actions.resetPassword({ token: 'token', ...nina })],
])('tells whoever signs in %s within fifteen seconds that no answer comes', async (_, signIn) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
  onTestFinished(() => void vi.useRealTimers())
  const logIn = async () => ({ user: 'nina', identityToken: 'ninas-token' })
  phone.restart({}, { apple: { logIn, getCredentialState: async () => 'authorized' } })
  phone.backEnd.faults.silence({ path: '/identity' })
  signIn()
  await vi.advanceTimersByTimeAsync(15_000)
  expect(phone.auth.selectors.error).toBeDefined()
})

it('changes the address, unless it is taken', async () => {
  phone.auth.actions.signInByEmail(nina)
  await signedIn()
  phone.auth.actions.changeEmail({ email: anna.email })
  await failedWith(AuthErrors.EmailIsAlreadyTaken)
  expect(phone.auth.store.auth.state.email).toBe(nina.email)
  expect(login.isLoggedIn).toBe(true)

  phone.auth.actions.changeEmail({ email: 'nina@example.org' })
  await vi.waitFor(() => expect(phone.auth.store.auth.state.email).toBe('nina@example.org'))
  expect(phone.auth.selectors.error).toBeUndefined()
  phone.auth.actions.changeEmail(nina)
  await vi.waitFor(() => expect(phone.auth.store.auth.state.email).toBe(nina.email))
})

it('knows a change whose answer got lost', async () => {
  const losses = vi.fn(() => throwError(() => new Error('No answer')))
  const loseFirst: typeof authApi.apiPatchIdentity = (change) =>
    authApi
      .apiPatchIdentity(change)
      .pipe(switchMap((answer) => (losses.mock.calls.length === 0 ? losses() : of(answer))))

  phone.restart({ apiPatchIdentity: loseFirst })
  phone.auth.actions.signInByEmail(nina)
  await vi.waitFor(() => expect(phone.auth.selectors.userId).not.toBe(''))
  expect(await outcomeOf(phone.auth.actions.changeEmail, { email: 'nina@example.org' })).toBe('done')
  expect(phone.auth.store.auth.state.email).toBe('nina@example.org')

  losses.mockClear()
  expect(await outcomeOf(phone.auth.actions.changePassword, { password: 'secret4' })).toBe('done')
  expect(losses).toHaveBeenCalledOnce()
  await outcomeOf(phone.auth.actions.changePassword, nina)
  await outcomeOf(phone.auth.actions.changeEmail, nina)
})
