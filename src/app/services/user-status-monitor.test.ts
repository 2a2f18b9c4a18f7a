// @vitest-environment happy-dom
import { act } from 'react'
import { BehaviorSubject, map } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { launchContext } from '@/context/launch-context'
import { config } from '@/core/configuration'
import { TotemType, UserTagType, VerificationTag } from '@/core/enums'
import { dispatcher } from '@/core/framework'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { loginState } from '@/models/auth/login-state'
import { type CurrentUserRecord, initialCurrentUserState } from '@/models/current-user/current-user-state'
import { applyUserTagAction } from '@/models/current-user/use-cases/tags'
import { Navigator, navigator } from '@/navigation/navigator'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { getOpenScreens, mountScreens } from '@/navigation/testing/mount-screens'

const { context } = vi.hoisted(() => ({
  context: {
    auth: { selectors: { userId: '42' } },
    currentUser: { selectors: {}, actions: { fetchUser: vi.fn() } },
    quiz: { selectors: { processedResult: null as object | null }, actions: { fetchQuizQuestions: vi.fn() } },
    registrationStep: { store: { registrationStep: '' }, actions: { setRegistrationStep: vi.fn() } },
  },
}))
vi.mock('@/context', () => ({ context }))
const { checkAndRequestPermissions } = vi.hoisted(() => ({ checkAndRequestPermissions: vi.fn() }))
vi.mock('@/notifications/push-notifications-permissions-checker', () => ({
  PushNotificationsPermissionsChecker: { checkAndRequestPermissions },
}))
const { saveQuizResult } = vi.hoisted(() => ({ saveQuizResult: vi.fn(async () => true) }))
vi.mock('@/registration-quiz/flow/save-quiz-result', () => ({ saveQuizResult }))
const { UserStatusMonitor } = await import('./user-status-monitor')

const { Scam, Hidden } = UserTagType
const feed = 'App > SwipesTab > Swipes'
const anna: CurrentUserRecord = {
  ...initialCurrentUserState.user,
  tags: [],
  totem: { totemId: TotemType.Kittysu, skinId: null },
  verification: null,
}

let user$ = new BehaviorSubject<CurrentUserRecord>(initialCurrentUserState.user)
let screens: ReturnType<typeof mountScreens>

const change = (user: Partial<CurrentUserRecord>) => act(() => user$.next({ ...user$.value, ...user }))
const start = (user: Partial<CurrentUserRecord> = {}) => {
  user$ = new BehaviorSubject<CurrentUserRecord>({ ...anna, ...user })
  const tags$ = user$.pipe(map(({ tags }) => tags))
  context.currentUser.selectors = {
    user$,
    tags$,
    get user() {
      return user$.value
    },
  }
  act(() => void UserStatusMonitor.start())
}

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {}) // the library's, about callbacks in parameters
  vi.clearAllMocks()
  context.registrationStep.store.registrationStep = ''
  context.quiz.selectors.processedResult = null
  initialLocalStorage[StorageKeys.BlockedByAge] = false
  loginState.setLoggedIn(true)
  PopupProvider.start()
  screens = mountScreens()
  screens.draw(true)
})
afterEach(() => {
  UserStatusMonitor.stop()
  PopupProvider.stop()
  screens.unmount()
})

it.each([
  ['whose totem isn’t known yet', { totem: undefined, verification: VerificationTag.Required }, feed],
  ['who is as everybody', {}, feed],
  ['without a totem', { totem: null }, 'RegistationQuiz > WelcomeApp'],
  [
    'without a totem and a selfie',
    { totem: null, verification: VerificationTag.Required },
    'RegistationQuiz > WelcomeApp',
  ],
  ['who has to show their face', { verification: VerificationTag.Required, tags: [Hidden] }, 'VerifyPhoto'],
  ['who is hidden', { tags: [Hidden] }, 'App > AccountTab > AccountActionDescription'],
])('leads somebody %s to the right place', (_, user, place) => {
  start(user)
  expect(getOpenScreens().at(-1)).toBe(place)
})

it('spares somebody without a totem the quiz who has just finished it', () => {
  context.registrationStep.store.registrationStep = 'App'
  start({ totem: null })
  expect(getOpenScreens()).toEqual([feed])
})

it('brings an account the totem that was won on this phone, as often as it takes', async () => {
  vi.useFakeTimers()
  context.quiz.selectors.processedResult = {}
  saveQuizResult.mockResolvedValueOnce(false)
  start({ totem: null })
  change({ experience: 1 })
  await vi.advanceTimersByTimeAsync(60_000)
  vi.useRealTimers()
  expect(saveQuizResult).toHaveBeenCalledTimes(2)
  expect(getOpenScreens()).toEqual([feed])
})

it('lets people finish what they are doing when their record changes', () => {
  start({ totem: null })
  act(() => Navigator.navigate('FoodQuestion'))
  change({ experience: 1 })
  expect(Navigator.currentStack).toEqual(['RegistationQuiz', 'FoodQuestion'])
  expect(context.quiz.actions.fetchQuizQuestions).toHaveBeenCalledOnce()
  act(() => Navigator.navigate('Likes'))
  expect(Navigator.currentStack).toEqual(['Likes'])
  act(() => Navigator.navigate('Swipes'))
  expect(Navigator.currentStack).toEqual(['RegistationQuiz', 'WelcomeApp'])
})

it.each([
  ['the selfie', 'VerifyPhoto', () => start({ verification: VerificationTag.Required })],
  [
    'the block for minors',
    'EighteenPlus',
    () => {
      initialLocalStorage[StorageKeys.BlockedByAge] = true
      start()
    },
  ],
])('brings back whoever gets past %s, but not from the support team', (_, screen, begin) => {
  begin()
  act(() => Navigator.navigate('Chat', { userId: config.config.customerSupport.id }))
  change({ experience: 1 })
  expect(getOpenScreens().slice(-2)).toEqual([screen, 'Chat'])
  act(() => Navigator.navigate('Chat', { userId: '7' }))
  expect(getOpenScreens().at(-1)).toBe(screen)
  act(() => Navigator.navigate('ShopTab'))
  expect(getOpenScreens().at(-1)).toBe(screen)
})

it('ends a quiz that was finished on another phone', () => {
  launchContext.registrationStep.actions.setRegistrationStep('FoodQuestion')
  start({ totem: null })
  act(() => Navigator.navigate('FoodQuestion'))
  change({ totem: anna.totem })
  expect(getOpenScreens()).toEqual([feed])
  expect(context.registrationStep.actions.setRegistrationStep).toHaveBeenCalledWith('App')
  launchContext.registrationStep.actions.reset()
})

it('leads back to a selfie that was left for the tabs', () => {
  start()
  act(() => navigator.reset?.({ routes: [{ name: 'VerifyPhoto' }, { name: 'App' }] }))
  change({ verification: VerificationTag.Required })
  expect(getOpenScreens().at(-1)).toBe('VerifyPhoto')
})

it('offers a hidden account once to come back', () => {
  start({ tags: [Hidden] })
  const { onComplete }: { onComplete?: () => void } = navigator.getCurrentRoute?.()?.params ?? {}
  expect(onComplete).toBeTypeOf('function')
  act(() => Navigator.navigate('Swipes'))
  change({ experience: 1 })
  expect(getOpenScreens()).toEqual([feed])
})

describe('the under-age block', () => {
  const isBlocked = () => initialLocalStorage[StorageKeys.BlockedByAge]
  beforeEach(() => {
    initialLocalStorage[StorageKeys.BlockedByAge] = true
  })

  it('lifts when the back end takes away its mark', () => {
    start({ tags: [Scam], verification: VerificationTag.Required })
    expect(getOpenScreens().at(-1)).toBe('EighteenPlus')

    change({ tags: [] })
    expect(isBlocked()).toBe(false)
    expect(getOpenScreens()).toEqual([feed, 'VerifyPhoto'])
  })

  it('waits for no answer of the back end, and doesn’t take its silence for one', () => {
    start({ tags: undefined, totem: undefined, verification: undefined })
    expect(getOpenScreens().at(-1)).toBe('EighteenPlus')
    change({ tags: [Scam] })
    change({ tags: undefined })
    expect(isBlocked()).toBe(true)
  })

  it('stays while the back end hasn’t got the mark, and sends it again', () => {
    const marked = vi.fn()
    const marking = dispatcher.subscribe(({ type, payload }) => type === applyUserTagAction.type && marked(payload))
    start()
    change({ experience: 1 })
    expect(getOpenScreens().at(-1)).toBe('EighteenPlus')
    expect(isBlocked()).toBe(true)
    expect(marked).toHaveBeenCalledExactlyOnceWith({ tag: Scam })
    marking.unsubscribe()

    change({ tags: [Scam] })
    change({ tags: [] })
    expect(isBlocked()).toBe(false)
  })
})

it('checks once whether notifications are on, when nothing more important is left', () => {
  start({ verification: VerificationTag.Required })
  expect(checkAndRequestPermissions).not.toHaveBeenCalled()
  change({ verification: VerificationTag.InProgress })
  change({ tags: [Hidden] })
  expect(checkAndRequestPermissions).toHaveBeenCalledOnce()
})
