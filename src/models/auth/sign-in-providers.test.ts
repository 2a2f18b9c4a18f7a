import { concat, ignoreElements, throwError } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { providerSignIn } from '@/platform/provider-sign-in'
import { authApi } from './auth-api'
import { AuthErrors } from './auth-state'
import { loginState } from './login-state'
import {
  acceptQuizResult,
  annaAccount,
  simulatedPhone,
  waitBriefly,
  waitForAuthError,
  waitForSignIn,
} from './testing/simulated-phone'

describe('signing in with Apple or Google', () => {
  const logIn = vi.fn(async () => ({ user: 'mia', identityToken: 'mias-token' as string | null }))
  const startWithApple = (changes: Partial<typeof providerSignIn.apple> = {}, outside: Partial<typeof authApi> = {}) =>
    simulatedPhone.restart(outside, { apple: { logIn, getCredentialState: async () => 'authorized', ...changes } })

  it('creates only one account for two sign-ups', async () => {
    startWithApple()
    simulatedPhone.auth.actions.signInByApple()
    await waitForAuthError(AuthErrors.AppleUnauthorized)
    expect(simulatedPhone.requests('PUT', '/identity')).toHaveLength(0)

    simulatedPhone.auth.actions.signUpByApple()
    await waitForSignIn()
    const { userId } = simulatedPhone.auth.selectors
    expect(simulatedPhone.auth.store.auth.state.email, 'Apple’s token isn’t stored as the e-mail address').toBe('')

    simulatedPhone.auth.actions.logout()
    const sent = vi.fn(acceptQuizResult)
    simulatedPhone.sendQuizResult = sent
    simulatedPhone.auth.actions.signUpByApple()
    await waitForSignIn()
    expect(simulatedPhone.auth.selectors.userId).toBe(userId)
    expect(simulatedPhone.registrationStep, 'not completed, because the account may have no totem').toBe('')
    expect(sent).not.toHaveBeenCalled()
  })

  it('completes a new account even if the response to the sign-up is lost', async () => {
    const sent = vi.fn(acceptQuizResult)
    simulatedPhone.sendQuizResult = sent
    const noAnswer$ = throwError(() => new Error('No answer'))
    startWithApple(
      { logIn: async () => ({ user: 'lou', identityToken: 'lous-token' }) },
      { signUpByEmailV2: (id) => concat(authApi.signUpByEmailV2(id).pipe(ignoreElements()), noAnswer$) },
    )
    simulatedPhone.auth.actions.signUpByApple()
    await waitForSignIn()
    expect(sent).toHaveBeenCalledOnce()
    expect(simulatedPhone.requests('PUT', '/identity')).toHaveLength(1)
  })

  it.each<[string, Partial<typeof providerSignIn.apple>, AuthErrors]>([
    ['the user cancels', { logIn: async () => Promise.reject(new Error('Cancelled')) }, AuthErrors.Unknown],
    ['Apple sends no token', { logIn: async () => ({ user: 'mia', identityToken: null }) }, AuthErrors.Unknown],
    [
      'the user has withdrawn the permission',
      { getCredentialState: async () => 'revoked' },
      AuthErrors.AppleUnauthorized,
    ],
  ])('fails without a request to the server when %s', async (_, changes, error) => {
    startWithApple(changes)
    simulatedPhone.auth.actions.signUpByApple()
    await waitForAuthError(error)
    expect(simulatedPhone.requests('GET', '/identity')).toHaveLength(0)
  })

  it('fails with a special error on a phone without Google Play services', async () => {
    simulatedPhone.restart({}, { google: { ...providerSignIn.google, hasPlayServices: async () => false } })
    simulatedPhone.auth.actions.signInByGoogle()
    await waitForAuthError(AuthErrors.GoogleNotAvailable)
  })

  it('doesn’t end a newer sign-in by e-mail if it fails late', async () => {
    let fail = (_: Error) => {}
    const opened = new Promise<never>((_, reject) => {
      fail = reject
    })
    startWithApple({ logIn: () => opened })
    simulatedPhone.auth.actions.signInByApple()
    simulatedPhone.auth.actions.signInByEmail(annaAccount)
    await waitForSignIn()
    fail(new Error('Timed out'))
    await waitBriefly()

    expect(loginState.isLoggedIn).toBe(true)
    expect(simulatedPhone.auth.selectors.error).toBeUndefined()
  })
})
