import { concat, defer, ignoreElements, NEVER, throwError } from 'rxjs'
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

  it('opens the account that a lost answer had made', async () => {
    const newcomer = aNewcomer()
    const noAnswer$ = throwError(() => new Error('No answer'))
    phone.restart({
      signUpByEmail: (...typed) => concat(authApi.signUpByEmail(...typed).pipe(ignoreElements()), noAnswer$),
    })
    phone.auth.actions.signUpByEmail(newcomer)
    await failedWith(AuthErrors.Unknown)

    phone.restart()
    phone.auth.actions.signUpByEmail(newcomer)
    await signedIn()
    expect(phone.auth.store.auth.state.email).toBe(newcomer.email)
  })

  it('keeps nobody waiting for an answer that got lost', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
    let isLost = true
    phone.restart({
      signUpByEmail: (...typed) => {
        const created$ = authApi.signUpByEmail(...typed)
        return defer(() => {
          const answer$ = isLost ? concat(created$.pipe(ignoreElements()), NEVER) : created$
          isLost = false
          return answer$
        })
      },
    })
    phone.auth.actions.signUpByEmail(aNewcomer())
    await vi.advanceTimersByTimeAsync(15_000)
    vi.useRealTimers()
    await signedIn()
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
