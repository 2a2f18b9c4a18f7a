import { BehaviorSubject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { DailyReward } from '@/api/rest/records'
import { config } from '@/core/configuration'
import { DailyRewardBenefitType, TotemType } from '@/core/enums'
import { LoadState, outcomeOf, promisifyAction } from '@/core/framework'
import { Logger } from '@/core/logger'
import { Session } from '@/core/session'
import { empty } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { UnityItemsMapper } from '@/engine/items-mapper'
import { UnityCommands } from '@/engine/messages'
import { fakeEngine } from '@/engine/testing/fake-engine'
import { UnityManager } from '@/engine/unity-manager'
import { loginState } from '@/models/auth/login-state'
import { createTotemsModel } from '@/models/totems/create-totems-model'
import { dailyRewardTaken$ } from '../benefits/benefits-news'
import { restoreQuiz } from '../quiz/quiz-state'
import { simulateRestart } from '../testing/simulate-restart'
import { createUnityModel } from './create-unity-model'

vi.mock('@/platform/three-d-view/three-d-view', () => import('@/engine/testing/fake-engine'))
const log = vi.spyOn(Logger, 'log').mockReturnValue()

UnityManager.start()

const totems = createTotemsModel()
const userId$ = new BehaviorSubject('')
const quiz$ = new BehaviorSubject(restoreQuiz())
const totemId = TotemType.Lally

const aUnityModel = () =>
  createUnityModel({
    getCurrentUserId: () => userId$.value,
    getCurrentUserId$: () => userId$,
    getQuizState$: () => quiz$,
    getCurrentUserTotem: () => ({ totemId }),
    getTotemsConfig: () => totems.selectors.totems,
  })
let model: ReturnType<typeof aUnityModel>

const signIn = (userId: string) => {
  userId$.next(userId)
  signedInUserChanged$.next()
}
const meetTotem = (totem: TotemType) =>
  quiz$.next({ ...quiz$.value, processedResult: { totemId: totem } as NonNullable<typeof quiz$.value.processedResult> })
const settle = () => vi.advanceTimersByTimeAsync(0)

beforeEach(async () => {
  await empty()
  vi.useFakeTimers()
  Session.start({ trackAppOpen: () => {} })
  model = aUnityModel()
})
afterEach(() => {
  model.dispose()
  signIn('')
  quiz$.next(restoreQuiz())
  UnityManager.stop()
  Session.stop()
  fakeEngine.answers = {}
  fakeEngine.heard()
  log.mockClear()
  vi.useRealTimers()
})

it('loads each 3D asset only once', async () => {
  const { preloadSkin, preloadAccessory, preloadLeather, preloadEyes, preloadItem } = model.actions
  UnityItemsMapper.setCurrentTotem(totemId)
  const preload = () =>
    Promise.all([
      outcomeOf(preloadSkin, { skinId: 'skin-body-lally-bubbly' }),
      outcomeOf(preloadSkin, { unitySkinName: 'Toxic' }),
      outcomeOf(preloadAccessory, { accessoryId: 'accessories-cherry' }),
      outcomeOf(preloadLeather, { leatherId: 'skinTones-tattoo' }),
      outcomeOf(preloadEyes, { eyeId: 'eyes-crush' }),
      outcomeOf(preloadItem, { treatId: 'your-clone' }),
      outcomeOf(preloadItem, { unityItemName: 'Gym' }),
      outcomeOf(preloadItem, { treatId: 'your-super-clone' }), // isn't loaded, because the engine doesn't know it
    ])
  await preload()
  expect(fakeEngine.heard()).toEqual([
    'PreloadSkin Chrome Lotty',
    'PreloadSkin Toxic Lotty',
    'PreloadSuit Cherry Lotty',
    'PreloadLeather Tattoos Lotty',
    'PreloadEyes Heart Lotty',
    'PreloadRoomItem LottyClone',
    'PreloadRoomItem Gym',
  ])
  await preload()
  expect(fakeEngine.heard()).toEqual([])
})

it('fails after four attempts to load a 3D item, and logs the first three errors', async () => {
  let hasEnded = false
  fakeEngine.answers[UnityCommands.PreloadRoomItem] = () => ({
    Header: 'error',
    CallbackDataArray: ['Broken', 'line 1'],
  })
  promisifyAction(model.actions.preloadItem, { treatId: 'dry-kibble' }).then(() => {
    hasEnded = true
  })
  await vi.advanceTimersByTimeAsync(599)
  expect(fakeEngine.heard()).toHaveLength(3)
  expect(model.selectors.isItemLoading('BaseFeedBox')).toBe(true)
  await vi.advanceTimersByTimeAsync(1)
  expect(fakeEngine.heard()).toHaveLength(1)
  expect(hasEnded).toBe(true)
  expect(model.selectors.items.BaseFeedBox).toEqual({ loadState: LoadState.Rejected })
  expect(log.mock.calls.map(([{ message, payload }]) => [message, payload])).toEqual(
    [0, 200, 200].map((delay) => [
      'load-unity-item-error',
      { error: 'Broken', stack: 'line 1', delay, treatId: 'dry-kibble', itemName: 'BaseFeedBox' },
    ]),
  )
})

it('stops waiting for the 3D engine after a minute, but accepts a late asset', async () => {
  const { promise, resolve } = Promise.withResolvers<object>()
  fakeEngine.answers[UnityCommands.PreloadEyes] = () => promise
  const ended = outcomeOf(model.actions.preloadEyes, { eyeId: 'eyes-blue' })
  await vi.advanceTimersByTimeAsync(61_000)
  expect(await ended).toBe('failed')
  expect(fakeEngine.heard()).toHaveLength(1)

  resolve({})
  await settle()
  expect(model.selectors.totemData.Lotty?.eyes.Blue).toEqual({ loadState: LoadState.Fulfilled })
})

const reward = (type: DailyRewardBenefitType, itemKey: string) =>
  ({ id: itemKey, benefits: [{ type, count: 1, itemKey }] }) as DailyReward

it.each([
  [reward(DailyRewardBenefitType.Consumable, 'crayons'), ['PreloadRoomItem Pencils']],
  [reward(DailyRewardBenefitType.Outfit, 'room:rooms-sleep'), ['PreloadRoomItem NightRoom']],
  [reward(DailyRewardBenefitType.Outfit, 'skinTone:skinTones-pink'), ['PreloadLeather Cherry Lotty']],
  [reward(DailyRewardBenefitType.Outfit, 'skin:flames'), ['PreloadSkin Fire Lotty']],
  [reward(DailyRewardBenefitType.Outfit, 'hat'), []],
  [reward(DailyRewardBenefitType.Coin, ''), []],
])('loads the 3D asset of the daily reward “$id” in advance if there is one', (given, messages) => {
  dailyRewardTaken$.next(given)
  expect(fakeEngine.heard()).toEqual(messages)
})

it('loads the animations of all totems in advance if no user is signed in', async () => {
  const answers: (() => void)[] = []
  const answerLater = () => new Promise<object>((resolve) => answers.push(() => resolve({})))
  const refuseLater = async () => ({ ...(await answerLater()), Header: 'error' })
  const heardAfterAnswers = async () => {
    for (const answer of answers.splice(0)) answer()
    await vi.advanceTimersByTimeAsync(1000)
    return fakeEngine.heard()
  }
  const firstLevel = (...names: string[]) => names.map((name) => `PreloadFirstLevelAnimations ${name}`)
  fakeEngine.answers[UnityCommands.PreloadFirstLevelAnimations] = answerLater
  // The engine refuses to apply these animations, because the test simulates that the totem is no longer visible.
  fakeEngine.answers[UnityCommands.ApplyHappyAnimations] = refuseLater

  expect(fakeEngine.heard()).toEqual([]) // waits until it is known whether a user is signed in
  loginState.setLoggedIn(false)
  expect(fakeEngine.heard()).toEqual(firstLevel('Ping', 'Kiti', 'Icy'))
  expect(await heardAfterAnswers()).toEqual(firstLevel('Oct', 'Slon', 'Lotty'))

  meetTotem(TotemType.Lighy)
  expect(fakeEngine.heard()).toEqual(['PreloadHappylAnimations Ping', 'PreloadAllAnimations Ping'])
  signIn('ann')
  expect(await heardAfterAnswers()).toEqual([])

  await UnityManager.createCharacter('Ping')
  fakeEngine.heard()
  fakeEngine.finishCharacter()
  expect(fakeEngine.heard()).toEqual(['ApplyHappyAnimations'])
  signIn('')
  expect(await heardAfterAnswers()).toEqual([])
})

it('remembers the loaded 3D assets after a restart of the same application version', async () => {
  vi.useRealTimers()
  const loaded = () => model.selectors.items.Book?.loadState
  await outcomeOf(model.actions.preloadItem, { treatId: 'quantum-physics' })
  const startAgain = async () => {
    await simulateRestart()
    model.dispose()
    model = aUnityModel()
  }
  await startAgain()
  expect(loaded()).toBe(LoadState.Fulfilled)

  config.update({ appVersion: '99' })
  await startAgain()
  expect(loaded()).toBe(LoadState.Initial)
  expect(model.selectors.preloadData.appVersion).toBe('99')
})
