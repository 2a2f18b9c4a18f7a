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

  it('makes one account however often the button is pressed, and completes it', async () => {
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
    { lost: 'the answer', answer$: NEVER, finds: [], seconds: 5 },
    { lost: 'the next answer, too', answer$: NEVER, finds: [NEVER], seconds: 15 },
  ])('is signed in to the account that was made although $lost got lost', async ({ answer$, finds, seconds }) => {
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

  it('says after half a minute that nothing could be reached', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
    simulatedPhone.restart({ signUpByEmail: () => NEVER, signInByEmail: () => NEVER })
    simulatedPhone.auth.actions.signUpByEmail(aNewcomer())
    await vi.advanceTimersByTimeAsync(30_000)
    vi.useRealTimers()
    expect(simulatedPhone.auth.selectors.error).toBe(AuthErrors.Unknown)
  })

  it('opens an account that is there already, and leaves it as it is', async () => {
    const sent = vi.fn(acceptQuizResult)
    simulatedPhone.sendQuizResult = sent
    simulatedPhone.auth.actions.signUpByEmail(annaAccount)
    await waitForSignIn()
    expect(simulatedPhone.auth.selectors.userId).toBe(annaAccount.id)
    expect(simulatedPhone.registrationStep).toBe('')
    expect(sent).not.toHaveBeenCalled()
  })

  it('says when somebody else has the address', async () => {
    simulatedPhone.auth.actions.signUpByEmail({ ...annaAccount, password: 'other' })
    await waitForAuthError(AuthErrors.EmailSignUpAlreadyTaken)
  })

  it('lets people in whose quiz result was refused, and leaves their registration open', async () => {
    simulatedPhone.sendQuizResult = ({ onError, options }) => {
      onError?.('refused')
      options?.finalize?.()
    }
    simulatedPhone.auth.actions.signUpByEmail(aNewcomer())
    await waitForSignIn()
    expect(simulatedPhone.registrationStep).toBe('SignUpAndSave')
  })

  it('keeps nobody waiting for answers to the name and the result', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
    simulatedPhone.updateUser = () => {}
    simulatedPhone.sendQuizResult = () => {}
    simulatedPhone.auth.actions.signUpByEmail(aNewcomer())
    while (!simulatedPhone.auth.selectors.userId) await vi.advanceTimersByTimeAsync(0)
    await vi.advanceTimersByTimeAsync(10_000)
    vi.useRealTimers()
    expect(loginState.isLoggedIn).toBe(true)
  })

  it('does nothing for an account that was left meanwhile', async () => {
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
