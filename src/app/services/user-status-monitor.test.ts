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
  // Silences a warning of React Navigation about callbacks in parameters.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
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
  ['with nothing left to do', {}, feed],
  ['without a totem', { totem: null }, 'RegistationQuiz > WelcomeApp'],
  [
    'without a totem and a selfie',
    { totem: null, verification: VerificationTag.Required },
    'RegistationQuiz > WelcomeApp',
  ],
  ['who has to take a selfie', { verification: VerificationTag.Required, tags: [Hidden] }, 'VerifyPhoto'],
  ['whose account is hidden', { tags: [Hidden] }, 'App > AccountTab > AccountActionDescription'],
])('opens the right screen for a user %s', (_, user, place) => {
  start(user)
  expect(getOpenScreens().at(-1)).toBe(place)
})

it('doesn’t open the quiz again if the user has just finished it', () => {
  context.registrationStep.store.registrationStep = 'App'
  start({ totem: null })
  expect(getOpenScreens()).toEqual([feed])
})

it('retries until the quiz result is saved', async () => {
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

it('keeps the open screen when the user’s record changes', () => {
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
  ['the selfie screen', 'VerifyPhoto', () => start({ verification: VerificationTag.Required })],
  [
    'the under-age block',
    'EighteenPlus',
    () => {
      initialLocalStorage[StorageKeys.BlockedByAge] = true
      start()
    },
  ],
])('opens %s again if the user leaves it', (_, screen, begin) => {
  begin()
  act(() => Navigator.navigate('Chat', { userId: config.config.customerSupport.id }))
  change({ experience: 1 })
  expect(getOpenScreens().slice(-2)).toEqual([screen, 'Chat'])
  act(() => Navigator.navigate('Chat', { userId: '7' }))
  expect(getOpenScreens().at(-1)).toBe(screen)
  act(() => Navigator.navigate('ShopTab'))
  expect(getOpenScreens().at(-1)).toBe(screen)
})

it('closes the quiz if the user has finished it on another phone', () => {
  launchContext.registrationStep.actions.setRegistrationStep('FoodQuestion')
  start({ totem: null })
  act(() => Navigator.navigate('FoodQuestion'))
  change({ totem: anna.totem })
  expect(getOpenScreens()).toEqual([feed])
  expect(context.registrationStep.actions.setRegistrationStep).toHaveBeenCalledWith('App')
  launchContext.registrationStep.actions.reset()
})

it('opens the selfie screen again if the tabs cover it', () => {
  start()
  act(() => navigator.reset?.({ routes: [{ name: 'VerifyPhoto' }, { name: 'App' }] }))
  change({ verification: VerificationTag.Required })
  expect(getOpenScreens().at(-1)).toBe('VerifyPhoto')
})

it('asks only once whether to make a hidden account visible', () => {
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

  it('ends when the server removes the Scam tag', () => {
    start({ tags: [Scam], verification: VerificationTag.Required })
    expect(getOpenScreens().at(-1)).toBe('EighteenPlus')

    change({ tags: [] })
    expect(isBlocked()).toBe(false)
    expect(getOpenScreens()).toEqual([feed, 'VerifyPhoto'])
  })

  it('starts before the user’s tags are fetched', () => {
    start({ tags: undefined, totem: undefined, verification: undefined })
    expect(getOpenScreens().at(-1)).toBe('EighteenPlus')
    change({ tags: [Scam] })
    change({ tags: undefined })
    expect(isBlocked()).toBe(true)
  })

  it('sends the tag for under-age users again if the server hasn’t stored it', () => {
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

it('checks the permission for notifications after the user has sent the required selfie', () => {
  start({ verification: VerificationTag.Required })
  expect(checkAndRequestPermissions).not.toHaveBeenCalled()
  change({ verification: VerificationTag.InProgress })
  change({ tags: [Hidden] })
  expect(checkAndRequestPermissions).toHaveBeenCalledOnce()
})
