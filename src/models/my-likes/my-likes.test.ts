import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { api } from '@/api/rest'
import { UserTagType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { NetInfo } from '@/core/net-info'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import type { ConnectionState } from '@/platform/network/network'
import { simulateRestart } from '../testing/simulate-restart'
import { testSession } from '../testing/test-session'
import { createMyLikesModel } from './create-my-likes-model'
import { createDislikeStore } from './dislike-store'

const phone = vi.hoisted(() => ({ tell: (_: ConnectionState) => {} }))
vi.mock('@/platform/network/network', () => ({
  fetchConnectionState: () => new Promise(() => {}),
  onConnectionChange: (tell: typeof phone.tell) => {
    phone.tell = tell
    return () => {}
  },
}))
const connect = (isConnected: boolean) => {
  api.setHostAndServer(isConnected ? `api.${testSession.backEnd.domain}` : 'api.localhost:9')
  phone.tell({ type: isConnected ? 'wifi' : 'none', isConnected, isInternetReachable: null, details: null })
}

let model: ReturnType<typeof createMyLikesModel>
const start = () => {
  model?.dispose()
  model = createMyLikesModel(testSession)
}
const [leila, jonas] = ['20000000119', '20000000120']
beforeEach(() => {
  NetInfo.start()
  connect(true)
  start()
})
afterEach(() => {
  vi.useRealTimers()
  model.dispose()
})

const like = (userId: string) => outcomeOf(model.actions.likeUser, { userId })
const dislike = (userId: string) => outcomeOf(model.actions.dislikeUser, { userId })
const giveSuperlike = (attendeeId: string) => outcomeOf(model.actions.superlikeUser, { attendeeId })
const opinions = () => [leila, jonas].map((userId) => testSession.person('Anna').opinions.get(userId))
const sent = () => testSession.backEnd.requests.find({ path: /(targeted|personal)/ })
const lastLike = () => initialLocalStorage[StorageKeys.LastLike]

/** Simulates that the server offers these people again, 11 seconds after the user's like or dislike. */
const offerLater = async (...weightedIds: string[]) => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 11_000 })
  model.actions.checkDislikedUsers({ weightedIds })
  model.actions.checkLikedUsers({ weightedIds })
  await new Promise((passed) => setTimeout(passed, 60))
}

it('people count as liked immediately, even before the server has responded', async () => {
  const sending = Promise.all([like(leila), like(jonas)])
  expect([leila, jonas].map(model.selectors.isLikedByMe)).toEqual([true, true])
  expect(await sending).toEqual(['done', 'done'])
  expect(opinions()).toEqual(['like', 'like'])

  await simulateRestart()
  start()
  expect(model.selectors.isLikedByMe(leila)).toBe(true)
})

it('sends offline likes and superlikes as soon as there is a connection', async () => {
  connect(false)
  const sending = Promise.all([like(leila), giveSuperlike(jonas)])
  await new Promise((passed) => setTimeout(passed, 30))
  connect(true)
  expect(await sending).toEqual(['done', 'done'])
  expect(opinions()).toEqual(['like', 'superlike'])
})

it('stores the most recently liked person, but ignores refused likes', async () => {
  await like(leila)
  testSession.backEnd.faults.fail({ path: /targeted/ }, 406, 1)
  const refused = like(jonas)
  expect(lastLike()).toBe(jonas)
  expect(await refused).toBe('failed')
  expect(lastLike()).toBe(leila)

  await offerLater(jonas)
  await vi.waitFor(() => expect(opinions()).toEqual(['like', 'like']))
  expect(lastLike()).toBe(leila)
})

describe('a dislike', () => {
  it('is sent again if the server offers the person again', async () => {
    testSession.backEnd.faults.fail({ path: /targeted/ }, 500, 2)
    await Promise.all([dislike(leila), dislike(jonas)])
    await like(jonas)
    expect(await dislike(jonas)).toBe('done')
    await offerLater(leila, jonas)
    await vi.waitFor(() => expect(opinions()).toEqual(['dislike', 'like']))
  })

  it('is stored only for the newest 2,000 disliked people', async () => {
    const dislikes = createDislikeStore()
    for (let id = 0; id <= 2000; id += 1) dislikes.put(`${id}`, id)
    dislikes.put('1', 3000)
    dislikes.put('new', 3001)
    expect(['0', '1', '2', '3'].map(dislikes.get)).toEqual([undefined, 3000, undefined, 3])
    await simulateRestart()
    expect(['0', '1', '2', '3'].map(createDislikeStore().get)).toEqual([undefined, 3000, undefined, 3])
  })
})

describe('a superlike', () => {
  it('is replaced by the earlier like if the server refuses it', async () => {
    testSession.person('Anna').superlikes = 0
    await like(leila)
    const sending = Promise.all([giveSuperlike(leila), giveSuperlike(jonas)])
    expect([leila, jonas].map(model.selectors.isSuperlikedByMe)).toEqual([true, true])
    expect(await sending).toEqual(['failed', 'failed'])
    expect([leila, jonas].map(model.selectors.isSuperlikedByMe)).toEqual([false, false])
    expect([leila, jonas].map(model.selectors.isLikedByMe)).toEqual([true, false])
  })

  it('stays visible if the server doesn’t respond', async () => {
    connect(false)
    const sending = giveSuperlike(leila)
    for (const type of ['wifi', 'cellular'] as const) {
      await new Promise((passed) => setTimeout(passed, 30))
      phone.tell({ type, isConnected: true, isInternetReachable: null, details: null }) // the server stays unreachable
    }
    expect(await sending).toBe('failed')
    await dislike(leila)
    connect(true)
    expect(model.selectors.isSuperlikedByMe(leila)).toBe(true)
    expect(sent()).toEqual([])

    await simulateRestart()
    start()
    await offerLater(leila)
    await vi.waitFor(() => expect(opinions()).toEqual(['superlike', undefined]))
  })

  it('isn’t sent again after a success', async () => {
    await Promise.all([giveSuperlike(leila), giveSuperlike(leila)])
    await offerLater(leila)
    await vi.waitFor(() => expect(opinions()).toEqual(['superlike', undefined]))
    expect(sent()).toHaveLength(1)
  })

  it('is sent once more after a restart if the server hadn’t responded', async () => {
    const end = testSession.backEnd.faults.silence({ path: /personal/ })
    giveSuperlike(leila)
    await vi.waitFor(() => expect(sent()).toHaveLength(1))
    await simulateRestart()
    start()
    end()
    for (let times = 0; times < 3; times += 1) await offerLater(leila)
    await vi.waitFor(() => expect(opinions()).toEqual(['superlike', undefined]))
    expect(sent()).toHaveLength(2)
  })
})

it('adds likes from another phone, and clears all likes at sign-out', async () => {
  wsEvents.start(testSession.userId)
  testSession.person('Anna').opinions.set(leila, 'superlike')
  await vi.waitFor(async () => {
    await api.user(testSession.userId).targeted(leila).tags.post({ tag: UserTagType.Like })
    expect(model.selectors.isSuperlikedByMe(leila)).toBe(true)
  })
  wsEvents.stop()
  testSession.signOut()
  expect(model.selectors.myLikesIds).toEqual([])
})
