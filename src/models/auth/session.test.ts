import { NEVER } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { api } from '@/api/rest'
import { promisifyAction } from '@/core/framework'
import { secureStore } from '@/platform/storage/secure-store'
import { endSessions } from '../../../server/world/sessions'
import { sessionRefused$ } from './auth-news'
import { AuthErrors, AuthMethods } from './auth-state'
import { getCredentials } from './credentials'
import { loginState } from './login-state'
import {
  annaAccount,
  ninaAccount,
  simulatedPhone,
  waitBriefly,
  waitForAuthError,
  waitForSignIn,
} from './testing/simulated-phone'

describe('the session', () => {
  it('continues after a restart, but the local storage doesn’t contain its token', async () => {
    simulatedPhone.auth.actions.signInByEmail({ email: ' anna@example.org ', password: ' secret1 ' })
    await waitForSignIn()
    const { token } = simulatedPhone.auth.selectors
    expect(simulatedPhone.registrationStep, 'a visitor’s quiz').toBe('')

    simulatedPhone.restart()
    const stored = await getCredentials()
    expect(stored).toEqual({ token, userId: annaAccount.id })
    await promisifyAction(simulatedPhone.auth.actions.signInByToken, { token: stored.token ?? '' })

    expect(simulatedPhone.auth.store.auth.state).toMatchObject({ id: annaAccount.id, email: annaAccount.email, token })
    const plain = JSON.stringify({ ...localStorage })
    expect(plain).not.toContain(token)
    expect(plain).not.toContain(annaAccount.email)
  })

  it('is stored before the user counts as signed in', async () => {
    const { set } = secureStore
    const seen: string[] = []
    const storing = vi.spyOn(secureStore, 'set').mockImplementation(async (...secret) => {
      await set(...secret)
      await waitBriefly()
      seen.push(simulatedPhone.auth.selectors.userId)
    })
    simulatedPhone.auth.actions.signInByEmail(annaAccount)
    await waitForSignIn()
    storing.mockRestore()
    expect(seen[0]).toBe('')
  })

  it('is deleted from the phone even if the user signs out offline', async () => {
    simulatedPhone.auth.actions.signInByEmail(annaAccount)
    await waitForSignIn()
    await vi.waitFor(() => expect(simulatedPhone.externalToken()).toBe(simulatedPhone.auth.selectors.token))

    const offline = simulatedPhone.backEnd.faults.fail({ path: /^\/objects/ }, 503)
    simulatedPhone.auth.actions.logout()
    await vi.waitFor(() => expect(simulatedPhone.requests('PATCH', /^\/objects/)).toHaveLength(2))
    offline()
    expect(simulatedPhone.externalToken(), 'the server still has the session token').toBeTruthy()
    expect((await getCredentials()).token).toBeUndefined()

    await vi.waitFor(() => expect(simulatedPhone.externalToken()).toBeNull())
  })

  it('is marked as removed before the secure storage has deleted it', async () => {
    simulatedPhone.auth.actions.signInByEmail(annaAccount)
    await waitForSignIn()
    const { remove } = secureStore
    let finish = () => {}
    const held = new Promise<void>((end) => {
      finish = end
    })
    const removing = vi.spyOn(secureStore, 'remove').mockImplementation((key) => held.then(() => remove(key)))
    simulatedPhone.auth.actions.logout()
    try {
      await vi.waitFor(() => expect(localStorage.getItem('unremoved-secrets')).toContain('credentials'))
    } finally {
      finish()
      removing.mockRestore()
    }
  })

  it('isn’t lost if the user signs in right after another user’s sign-out', async () => {
    simulatedPhone.auth.actions.signInByEmail(annaAccount)
    await waitForSignIn()
    simulatedPhone.auth.actions.logout()
    simulatedPhone.auth.actions.signInByEmail(ninaAccount)
    await waitForSignIn()

    const { id, token } = simulatedPhone.auth.store.auth.state
    expect(id).not.toBe(annaAccount.id)
    expect(await getCredentials()).toEqual({ token, userId: id })
    await vi.waitFor(() => expect(simulatedPhone.externalToken()).toBe(token))
  })

  it('is deleted only if the server refuses its token, not after other errors', async () => {
    simulatedPhone.auth.actions.signInByEmail(annaAccount)
    await waitForSignIn()
    const { token } = simulatedPhone.auth.selectors
    simulatedPhone.restart()
    const refused = vi.fn()
    const following = sessionRefused$.subscribe(refused)

    simulatedPhone.backEnd.faults.fail({ path: '/identity' }, 500, 1)
    await promisifyAction(simulatedPhone.auth.actions.signInByToken, { token })
    expect(simulatedPhone.auth.selectors.error).toBe(AuthErrors.Unknown)
    expect((await getCredentials()).token).toBe(token)
    expect(refused).not.toHaveBeenCalled()

    simulatedPhone.backEnd.faults.fail({ path: '/identity' }, 401, 1)
    await promisifyAction(simulatedPhone.auth.actions.signInByToken, { token })
    expect(simulatedPhone.auth.selectors.error).toBe(AuthErrors.WrongToken)
    expect((await getCredentials()).token).toBeUndefined()
    expect(refused).toHaveBeenCalledOnce()
    following.unsubscribe()
  })

  it.each([
    { acceptsOrRefuses: 'accepts', fault: undefined },
    { acceptsOrRefuses: 'refuses', fault: 401 },
  ])('is restored after a server error, and checked until the server $acceptsOrRefuses it', async ({ fault }) => {
    simulatedPhone.auth.actions.signInByEmail(annaAccount)
    await waitForSignIn()
    const { token } = simulatedPhone.auth.selectors
    simulatedPhone.restart()
    loginState.setLoggedIn(false)
    simulatedPhone.backEnd.requests.clear()

    simulatedPhone.backEnd.faults.fail({ path: '/identity' }, 503, 1)
    if (fault) simulatedPhone.backEnd.faults.fail({ path: '/identity' }, fault, 1)
    await promisifyAction(simulatedPhone.auth.actions.signInByToken, { token, userId: annaAccount.id })
    expect(loginState.isLoggedIn).toBe(true)
    const authMethod = AuthMethods.SignInToken
    expect(simulatedPhone.auth.store.auth.state).toMatchObject({
      id: annaAccount.id,
      email: annaAccount.email,
      token,
      authMethod,
    })

    if (fault) await waitForAuthError(AuthErrors.WrongToken)
    await vi.waitFor(() => expect(simulatedPhone.requests('GET', '/identity')).toHaveLength(2))
    expect(loginState.isLoggedIn).toBe(!fault)
    expect(simulatedPhone.auth.selectors.userId).toBe(fault ? '' : annaAccount.id)
    expect((await getCredentials()).token).toBe(fault ? undefined : token)
  })

  it.each([
    { when: 'another phone has ended the session', isEnded: true },
    { when: 'the session is still valid', isEnded: false },
  ])('is checked only once after several refused requests if $when', async ({ isEnded }) => {
    simulatedPhone.auth.actions.signInByEmail(annaAccount)
    await waitForSignIn()
    simulatedPhone.backEnd.requests.clear()

    if (isEnded) endSessions(simulatedPhone.backEnd.world, annaAccount.id)
    else simulatedPhone.backEnd.faults.fail({ path: '/events' }, 401, 2)
    for (const _ of 'ab') await expect(api.events().get()).rejects.toMatchObject({ status: 401 })

    await vi.waitFor(() => expect(loginState.isLoggedIn).toBe(!isEnded))
    await waitBriefly()
    expect(simulatedPhone.auth.selectors.userId).toBe(isEnded ? '' : annaAccount.id)
    expect(simulatedPhone.requests('GET', '/identity')).toHaveLength(1)
  })

  it('is restored from the phone if the server doesn’t respond within 15 seconds', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
    simulatedPhone.restart({ authorizeByToken: () => NEVER })
    simulatedPhone.auth.actions.signInByToken({ token: 'token', userId: annaAccount.id })
    await vi.advanceTimersByTimeAsync(14_999)
    expect(simulatedPhone.auth.selectors.userId).toBe('')
    await vi.advanceTimersByTimeAsync(1)
    vi.useRealTimers()
    await waitForSignIn()
    expect(simulatedPhone.auth.selectors.userId).toBe(annaAccount.id)
  })

  it.each(['a"b', 'a\\b', 'a\nb', 'é', ''])(
    'is refused without a request if it has the invalid token %j',
    async (token) => {
      await promisifyAction(simulatedPhone.auth.actions.signInByToken, { token })
      expect(simulatedPhone.auth.selectors.error).toBe(AuthErrors.WrongToken)
      expect(simulatedPhone.requests('GET', '/identity')).toHaveLength(0)
    },
  )
})
