import { BehaviorSubject, NEVER, type Observable, of, throwError } from 'rxjs'
import { afterEach, beforeEach, vi } from 'vitest'
import type { RestResponse } from '@/api/rest'
import type { SignedInUser } from '@/api/rest/records'
import { initialLocalStorage } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { loginState } from '@/models/auth/login-state'
import { createCurrentUserModel, currentUserRequests } from '../create-current-user-model'
import type { CurrentUserRequests } from '../current-user-deps'

const userId$ = new BehaviorSubject('')

/** A phone with the current-user model. A request gets a response only if the test defines one. */
export const simulatedPhone = {
  currentUser: {} as ReturnType<typeof createCurrentUserModel>,
  logout: vi.fn(() => simulatedPhone.signIn('')),
  fetchTasks: vi.fn(),

  get user() {
    return simulatedPhone.currentUser.selectors.user
  },
  /** Signs in another user, as the auth model does. An empty id signs out. */
  signIn: (userId: string) => {
    if (userId$.value === userId) return
    userId$.next(userId)
    signedInUserChanged$.next()
    loginState.setLoggedIn(userId !== '')
  },
  restart: (answers: Partial<CurrentUserRequests> = {}) => {
    simulatedPhone.currentUser.dispose?.()
    simulatedPhone.currentUser = createCurrentUserModel(
      {
        getCurrentUserId: () => userId$.value,
        getCurrentUserId$: () => userId$,
        getToken: () => 'token',
        fetchTasks: simulatedPhone.fetchTasks,
        logout: simulatedPhone.logout,
      },
      { ...unanswered, ...answers },
    )
  },
}

const unanswered = new Proxy(currentUserRequests, { get: () => () => NEVER })

export const successResponse = (status = 200): Observable<RestResponse> =>
  of({ status, response: {}, xhr: { getResponseHeader: () => null } })
export const errorResponse = () => throwError(() => ({ status: 500 }))

/** Advances the fake clock by a minute, which is enough for most retries. */
export const advanceClockByOneMinute = () => vi.advanceTimersByTimeAsync(60_000)

export const annProfile: SignedInUser = {
  id: 'ann',
  name: 'Ann',
  about: 'Climbs',
  pronouns: ['she'],
  mentalAge: 24,
  mentalLevel: 'purple',
  isVerified: true,
  birthday: '1999-04-02',
  settings: { visibility: { age: true, zodiac: true } },
  'registration-date': '2026-01-01',
}

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
  simulatedPhone.restart()
  simulatedPhone.signIn('ann')
})
afterEach(async () => {
  simulatedPhone.signIn('')
  await advanceClockByOneMinute()
  simulatedPhone.currentUser.dispose()
  vi.clearAllMocks()
  vi.useRealTimers()
})
