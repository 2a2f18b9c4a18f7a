import { NEVER } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { api } from '@/api/rest'
import { promisifyAction } from '@/core/framework'
import { secureStore } from '@/platform/storage/secure-store'
import { endSessions } from '../../../server/world/sessions'
import { sessionRefused$ } from './auth-news'
import { AuthErrors, AuthMethods } from './auth-state'
import { getCredentials } from './credentials'
import { login } from './login'
import { aMoment, anna, failedWith, nina, phone, signedIn } from './testing/phone'

describe('the session', () => {
  it('survives a restart, and local storage never holds it or the address', async () => {
    phone.auth.actions.signInByEmail({ email: ' anna@example.org ', password: ' secret1 ' })
    await signedIn()
    const { token } = phone.auth.selectors
    expect(phone.registrationStep, 'a visitor’s quiz').toBe('')

    phone.restart()
    const stored = await getCredentials()
    expect(stored).toEqual({ token, userId: anna.id })
    await promisifyAction(phone.auth.actions.signInByToken, { token: stored.token ?? '' })

    expect(phone.auth.store.auth.state).toMatchObject({ id: anna.id, email: anna.email, token })
    const plain = JSON.stringify({ ...localStorage })
    expect(plain).not.toContain(token)
    expect(plain).not.toContain(anna.email)
  })

  it('is stored before anybody sees that they are signed in', async () => {
    const { set } = secureStore
    const seen: string[] = []
    const storing = vi.spyOn(secureStore, 'set').mockImplementation(async (...secret) => {
      await set(...secret)
      await aMoment()
      seen.push(phone.auth.selectors.userId)
    })
    phone.auth.actions.signInByEmail(anna)
    await signedIn()
    storing.mockRestore()
    expect(seen[0]).toBe('')
  })

  it('ends for good when signing out without network', async () => {
    phone.auth.actions.signInByEmail(anna)
    await signedIn()
    await vi.waitFor(() => expect(phone.externalToken()).toBe(phone.auth.selectors.token))

    const offline = phone.backEnd.faults.fail({ path: /^\/objects/ }, 503)
    phone.auth.actions.logout()
    await vi.waitFor(() => expect(phone.requests('PATCH', /^\/objects/)).toHaveLength(2))
    offline()
    expect(phone.externalToken(), 'the back end still has it').toBeTruthy()
    expect((await getCredentials()).token).toBeUndefined()

    await vi.waitFor(() => expect(phone.externalToken()).toBeNull())
  })

  it('counts as gone from the sign-out on, however long the store takes to remove it', async () => {
    phone.auth.actions.signInByEmail(anna)
    await signedIn()
    const { remove } = secureStore
    let finish = () => {}
    const held = new Promise<void>((end) => {
      finish = end
    })
    const removing = vi.spyOn(secureStore, 'remove').mockImplementation((key) => held.then(() => remove(key)))
    phone.auth.actions.logout()
    try {
      await vi.waitFor(() => expect(localStorage.getItem('unremoved-secrets')).toContain('credentials'))
    } finally {
      finish()
      removing.mockRestore()
    }
  })

  it('of the next person stays when the last one signs out a moment before', async () => {
    phone.auth.actions.signInByEmail(anna)
    await signedIn()
    phone.auth.actions.logout()
    phone.auth.actions.signInByEmail(nina)
    await signedIn()

    const { id, token } = phone.auth.store.auth.state
    expect(id).not.toBe(anna.id)
    expect(await getCredentials()).toEqual({ token, userId: id })
    await vi.waitFor(() => expect(phone.externalToken()).toBe(token))
  })

  it('is forgotten when the back end refuses it, and kept when the back end only fails', async () => {
    phone.auth.actions.signInByEmail(anna)
    await signedIn()
    const { token } = phone.auth.selectors
    phone.restart()
    const refused = vi.fn()
    const following = sessionRefused$.subscribe(refused)

    phone.backEnd.faults.fail({ path: '/identity' }, 500, 1)
    await promisifyAction(phone.auth.actions.signInByToken, { token })
    expect(phone.auth.selectors.error).toBe(AuthErrors.Unknown)
    expect((await getCredentials()).token).toBe(token)
    expect(refused).not.toHaveBeenCalled()

    phone.backEnd.faults.fail({ path: '/identity' }, 401, 1)
    await promisifyAction(phone.auth.actions.signInByToken, { token })
    expect(phone.auth.selectors.error).toBe(AuthErrors.WrongToken)
    expect((await getCredentials()).token).toBeUndefined()
    expect(refused).toHaveBeenCalledOnce()
    following.unsubscribe()
  })

  it.each([
    { later: 'takes', fault: undefined },
    { later: 'refuses', fault: 401 },
  ])('opens without an answer, also when the back end $later it later', async ({ fault }) => {
    phone.auth.actions.signInByEmail(anna)
    await signedIn()
    const { token } = phone.auth.selectors
    phone.restart()
    login.setLoggedIn(false)
    phone.backEnd.requests.clear()

    phone.backEnd.faults.fail({ path: '/identity' }, 503, 1)
    if (fault) phone.backEnd.faults.fail({ path: '/identity' }, fault, 1)
    await promisifyAction(phone.auth.actions.signInByToken, { token, userId: anna.id })
    expect(login.isLoggedIn).toBe(true)
    const authMethod = AuthMethods.SignInToken
    expect(phone.auth.store.auth.state).toMatchObject({ id: anna.id, email: anna.email, token, authMethod })

    if (fault) await failedWith(AuthErrors.WrongToken)
    await vi.waitFor(() => expect(phone.requests('GET', '/identity')).toHaveLength(2))
    expect(login.isLoggedIn).toBe(!fault)
    expect(phone.auth.selectors.userId).toBe(fault ? '' : anna.id)
    expect((await getCredentials()).token).toBe(fault ? undefined : token)
  })

  it.each([
    { when: 'another phone has ended it', isEnded: true },
    { when: 'only a single request is refused', isEnded: false },
  ])('asks whether it still holds when $when', async ({ isEnded }) => {
    phone.auth.actions.signInByEmail(anna)
    await signedIn()
    phone.backEnd.requests.clear()

    if (isEnded) endSessions(phone.backEnd.world, anna.id)
    else phone.backEnd.faults.fail({ path: '/events' }, 401, 2)
    for (const _ of 'ab') await expect(api.events().get()).rejects.toMatchObject({ status: 401 })

    await vi.waitFor(() => expect(login.isLoggedIn).toBe(!isEnded))
    await aMoment()
    expect(phone.auth.selectors.userId).toBe(isEnded ? '' : anna.id)
    expect(phone.requests('GET', '/identity')).toHaveLength(1)
  })

  it('opens after fifteen seconds when no answer comes', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
    phone.restart({ authorizeByToken: () => NEVER })
    phone.auth.actions.signInByToken({ token: 'token', userId: anna.id })
    await vi.advanceTimersByTimeAsync(14_999)
    expect(phone.auth.selectors.userId).toBe('')
    await vi.advanceTimersByTimeAsync(1)
    vi.useRealTimers()
    await signedIn()
    expect(phone.auth.selectors.userId).toBe(anna.id)
  })

  it.each(['a"b', 'a\\b', 'a\nb', 'é', ''])('is never asked for with the unusable token %j', async (token) => {
    await promisifyAction(phone.auth.actions.signInByToken, { token })
    expect(phone.auth.selectors.error).toBe(AuthErrors.WrongToken)
    expect(phone.requests('GET', '/identity')).toHaveLength(0)
  })
})
