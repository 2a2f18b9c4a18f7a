import { concat, ignoreElements, throwError } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { providerSignIn } from '@/platform/provider-sign-in'
import { authApi } from './auth-api'
import { AuthErrors } from './auth-state'
import { login } from './login'
import { accept, aMoment, anna, failedWith, phone, signedIn } from './testing/phone'

describe('signing in through a provider', () => {
  const logIn = vi.fn(async () => ({ user: 'mia', identityToken: 'mias-token' as string | null }))
  const startWithApple = (changes: Partial<typeof providerSignIn.apple> = {}, outside: Partial<typeof authApi> = {}) =>
    phone.restart(outside, { apple: { logIn, getCredentialState: async () => 'authorized', ...changes } })

  it('needs an account, which a sign-up makes once', async () => {
    startWithApple()
    phone.auth.actions.signInByApple()
    await failedWith(AuthErrors.AppleUnauthorized)
    expect(phone.requests('PUT', '/identity')).toHaveLength(0)

    phone.auth.actions.signUpByApple()
    await signedIn()
    const { userId } = phone.auth.selectors
    expect(phone.auth.store.auth.state.email, 'a scheme and a token are no address').toBe('')

    phone.auth.actions.logout()
    const sent = vi.fn(accept)
    phone.sendQuizResult = sent
    phone.auth.actions.signUpByApple()
    await signedIn()
    expect(phone.auth.selectors.userId).toBe(userId)
    expect(phone.registrationStep, 'open, in case it has no totem').toBe('')
    expect(sent).not.toHaveBeenCalled()
  })

  it('completes the account that was made although the answer got lost', async () => {
    const sent = vi.fn(accept)
    phone.sendQuizResult = sent
    const noAnswer$ = throwError(() => new Error('No answer'))
    startWithApple(
      { logIn: async () => ({ user: 'lou', identityToken: 'lous-token' }) },
      { signUpByEmailV2: (id) => concat(authApi.signUpByEmailV2(id).pipe(ignoreElements()), noAnswer$) },
    )
    phone.auth.actions.signUpByApple()
    await signedIn()
    expect(sent).toHaveBeenCalledOnce()
    expect(phone.requests('PUT', '/identity')).toHaveLength(1)
  })

  it.each<[string, Partial<typeof providerSignIn.apple>, AuthErrors]>([
    ['cancels', { logIn: async () => Promise.reject(new Error('Cancelled')) }, AuthErrors.Unknown],
    ['has no token', { logIn: async () => ({ user: 'mia', identityToken: null }) }, AuthErrors.Unknown],
    ['was revoked', { getCredentialState: async () => 'revoked' }, AuthErrors.AppleUnauthorized],
  ])('ends without a request when the person %s', async (_, changes, error) => {
    startWithApple(changes)
    phone.auth.actions.signUpByApple()
    await failedWith(error)
    expect(phone.requests('GET', '/identity')).toHaveLength(0)
  })

  it('takes a phone without Play services for what it is', async () => {
    phone.restart({}, { google: { ...providerSignIn.google, hasPlayServices: async () => false } })
    phone.auth.actions.signInByGoogle()
    await failedWith(AuthErrors.GoogleNotAvailable)
  })

  it('can fail late without harm to who has signed in otherwise', async () => {
    let fail = (_: Error) => {}
    const opened = new Promise<never>((_, reject) => {
      fail = reject
    })
    startWithApple({ logIn: () => opened })
    phone.auth.actions.signInByApple()
    phone.auth.actions.signInByEmail(anna)
    await signedIn()
    fail(new Error('Timed out'))
    await aMoment()

    expect(login.isLoggedIn).toBe(true)
    expect(phone.auth.selectors.error).toBeUndefined()
  })
})
