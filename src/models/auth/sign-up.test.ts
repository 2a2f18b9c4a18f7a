import { concat, ignoreElements, NEVER, throwError } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { authApi } from './auth-api'
import { AuthErrors } from './auth-state'
import { login } from './login'
import { accept, aMoment, anna, failedWith, phone, signedIn } from './testing/phone'

describe('signing up', () => {
  const aNewcomer = () => ({ email: `${crypto.randomUUID()}@example.org`, password: 'secret1' })

  it('makes one account however often the button is pressed, and completes it', async () => {
    const newcomer = aNewcomer()
    phone.auth.actions.signUpByEmail(newcomer)
    phone.auth.actions.signUpByEmail(newcomer)
    await signedIn()

    expect(phone.requests('PUT', '/identity')).toHaveLength(1)
    expect(phone.auth.selectors.error).toBeUndefined()
    expect(phone.registrationStep).toBe('App')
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
    phone.restart({
      signUpByEmail: (...typed) => concat(authApi.signUpByEmail(...typed).pipe(ignoreElements()), answer$),
      signInByEmail: (...typed) => lost.shift() ?? authApi.signInByEmail(...typed),
    })
    phone.auth.actions.signUpByEmail(newcomer)
    await vi.advanceTimersByTimeAsync(1000 * seconds)
    vi.useRealTimers()
    await signedIn()
    expect(phone.auth.store.auth.state.email).toBe(newcomer.email)
    expect(phone.requests('PUT', '/identity')).toHaveLength(1)
  })

  it('says after half a minute that nothing could be reached', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
    phone.restart({ signUpByEmail: () => NEVER, signInByEmail: () => NEVER })
    phone.auth.actions.signUpByEmail(aNewcomer())
    await vi.advanceTimersByTimeAsync(30_000)
    vi.useRealTimers()
    expect(phone.auth.selectors.error).toBe(AuthErrors.Unknown)
  })

  it('opens an account that is there already, and leaves it as it is', async () => {
    const sent = vi.fn(accept)
    phone.sendQuizResult = sent
    phone.auth.actions.signUpByEmail(anna)
    await signedIn()
    expect(phone.auth.selectors.userId).toBe(anna.id)
    expect(phone.registrationStep).toBe('')
    expect(sent).not.toHaveBeenCalled()
  })

  it('says when somebody else has the address', async () => {
    phone.auth.actions.signUpByEmail({ ...anna, password: 'other' })
    await failedWith(AuthErrors.EmailSignUpAlreadyTaken)
  })

  it('lets people in whose quiz result was refused, and leaves their registration open', async () => {
    phone.sendQuizResult = ({ onError, options }) => {
      onError?.('refused')
      options?.finalize?.()
    }
    phone.auth.actions.signUpByEmail(aNewcomer())
    await signedIn()
    expect(phone.registrationStep).toBe('SignUpAndSave')
  })

  it('keeps nobody waiting for answers to the name and the result', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
    phone.updateUser = () => {}
    phone.sendQuizResult = () => {}
    phone.auth.actions.signUpByEmail(aNewcomer())
    while (!phone.auth.selectors.userId) await vi.advanceTimersByTimeAsync(0)
    await vi.advanceTimersByTimeAsync(10_000)
    vi.useRealTimers()
    expect(login.isLoggedIn).toBe(true)
  })

  it('does nothing for an account that was left meanwhile', async () => {
    let finish = () => {}
    phone.sendQuizResult = (payload) => {
      finish = () => accept(payload)
    }
    phone.auth.actions.signUpByEmail(aNewcomer())
    await vi.waitFor(() => expect(phone.auth.selectors.userId).not.toBe(''))
    phone.auth.actions.logout()
    finish()
    await aMoment()

    expect(login.isLoggedIn).toBe(false)
    expect(phone.registrationStep).toBe('SignUpAndSave')
  })
})
