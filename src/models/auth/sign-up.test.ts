import { concat, ignoreElements, NEVER, throwError } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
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

describe('signing up', () => {
  const aNewcomer = () => ({ email: `${crypto.randomUUID()}@example.org`, password: 'secret1' })

  it('creates only one account, even if the user presses the button twice', async () => {
    const newcomer = aNewcomer()
    simulatedPhone.auth.actions.signUpByEmail(newcomer)
    simulatedPhone.auth.actions.signUpByEmail(newcomer)
    await waitForSignIn()

    expect(simulatedPhone.requests('PUT', '/identity')).toHaveLength(1)
    expect(simulatedPhone.auth.selectors.error).toBeUndefined()
    expect(simulatedPhone.registrationStep).toBe('App')
  })

  const noAnswer$ = throwError(() => new Error('No answer'))
  it.each([
    { lost: 'the connection', answer$: noAnswer$, finds: [], seconds: 0 },
    { lost: 'a response', answer$: NEVER, finds: [], seconds: 5 },
    { lost: 'two responses', answer$: NEVER, finds: [NEVER], seconds: 15 },
  ])('opens the new account even if the phone loses $lost', async ({ answer$, finds, seconds }) => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
    const newcomer = aNewcomer()
    const lost = [...finds]
    simulatedPhone.restart({
      signUpByEmail: (...typed) => concat(authApi.signUpByEmail(...typed).pipe(ignoreElements()), answer$),
      signInByEmail: (...typed) => lost.shift() ?? authApi.signInByEmail(...typed),
    })
    simulatedPhone.auth.actions.signUpByEmail(newcomer)
    await vi.advanceTimersByTimeAsync(1000 * seconds)
    vi.useRealTimers()
    await waitForSignIn()
    expect(simulatedPhone.auth.store.auth.state.email).toBe(newcomer.email)
    expect(simulatedPhone.requests('PUT', '/identity')).toHaveLength(1)
  })

  it('fails if the server doesn’t respond within 30 seconds', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
    simulatedPhone.restart({ signUpByEmail: () => NEVER, signInByEmail: () => NEVER })
    simulatedPhone.auth.actions.signUpByEmail(aNewcomer())
    await vi.advanceTimersByTimeAsync(30_000)
    vi.useRealTimers()
    expect(simulatedPhone.auth.selectors.error).toBe(AuthErrors.Unknown)
  })

  it('opens an existing account without changing it', async () => {
    const sent = vi.fn(acceptQuizResult)
    simulatedPhone.sendQuizResult = sent
    simulatedPhone.auth.actions.signUpByEmail(annaAccount)
    await waitForSignIn()
    expect(simulatedPhone.auth.selectors.userId).toBe(annaAccount.id)
    expect(simulatedPhone.registrationStep).toBe('')
    expect(sent).not.toHaveBeenCalled()
  })

  it('fails with a special error when another account uses the e-mail address', async () => {
    simulatedPhone.auth.actions.signUpByEmail({ ...annaAccount, password: 'other' })
    await waitForAuthError(AuthErrors.EmailSignUpAlreadyTaken)
  })

  it('succeeds even if the server refuses the quiz result', async () => {
    simulatedPhone.sendQuizResult = ({ onError, options }) => {
      onError?.('refused')
      options?.finalize?.()
    }
    simulatedPhone.auth.actions.signUpByEmail(aNewcomer())
    await waitForSignIn()
    expect(simulatedPhone.registrationStep).toBe('SignUpAndSave')
  })

  it('finishes within 10 seconds even if the server doesn’t respond to the quiz result', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
    simulatedPhone.updateUser = () => {}
    simulatedPhone.sendQuizResult = () => {}
    simulatedPhone.auth.actions.signUpByEmail(aNewcomer())
    while (!simulatedPhone.auth.selectors.userId) await vi.advanceTimersByTimeAsync(0)
    await vi.advanceTimersByTimeAsync(10_000)
    vi.useRealTimers()
    expect(loginState.isLoggedIn).toBe(true)
  })

  it('doesn’t complete the registration if the user signs out meanwhile', async () => {
    let finish = () => {}
    simulatedPhone.sendQuizResult = (payload) => {
      finish = () => acceptQuizResult(payload)
    }
    simulatedPhone.auth.actions.signUpByEmail(aNewcomer())
    await vi.waitFor(() => expect(simulatedPhone.auth.selectors.userId).not.toBe(''))
    simulatedPhone.auth.actions.logout()
    finish()
    await waitBriefly()

    expect(loginState.isLoggedIn).toBe(false)
    expect(simulatedPhone.registrationStep).toBe('SignUpAndSave')
  })
})
