import { BehaviorSubject } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { MediaType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { NetInfo } from '@/core/net-info'
import { getStorage, load, StorageKeys } from '@/core/storage'
import { testSession } from '@/models/testing/test-session'
import type { ConnectionState } from '@/platform/network/network'
import { preloadNextImages } from '@/platform/pictures/preload-images'
import { createSwipesModel } from './create-swipes-model'
import { SwipesErrors } from './swipes-state'

const phone = vi.hoisted(() => ({ tell: (_: ConnectionState) => {} }))
vi.mock('@/platform/network/network', () => ({
  fetchConnectionState: () => new Promise(() => {}),
  onConnectionChange: (tell: typeof phone.tell) => {
    phone.tell = tell
    return () => {}
  },
}))
vi.mock('@/platform/timing/run-when-idle', () => ({
  runWhenIdle: (act: () => void) => {
    const turn = setTimeout(act)
    return () => clearTimeout(turn)
  },
}))
vi.mock('@/platform/pictures/preload-images', () => ({ preloadNextImages: vi.fn() }))

const connect = (isConnected: boolean) =>
  phone.tell({ type: isConnected ? 'wifi' : 'none', isConnected, isInternetReachable: isConnected, details: null })

const feed = { path: /weighted$/ }
const mentalAge$ = new BehaviorSubject<number | undefined>(24)
let hasTotem = true
const disliked = vi.fn(({ userId }: { userId: string }) => {
  testSession.backEnd.world.users.get(testSession.userId)?.opinions.set(userId, 'dislike')
})

const aSwipesModel = () =>
  createSwipesModel({
    getCurrentUserId: testSession.getCurrentUserId,
    getCurrentUserMentalAge$: () => mentalAge$,
    hasTotem: () => hasTotem,
    dislikeUser: disliked,
    checkDislikedUsers: () => {},
    checkLikedUsers: () => {},
  })

let model: ReturnType<typeof aSwipesModel>
beforeEach(() => {
  NetInfo.start()
  connect(true)
  model = aSwipesModel()
  vi.spyOn(Annals, 'trackSwipe').mockImplementation(() => {})
})
afterEach(() => {
  model.dispose()
  mentalAge$.next(24)
  vi.clearAllMocks()
})

const fetch = (payload?: { reload: boolean }) => outcomeOf(model.actions.fetchUsers, payload)
const ids = () => model.selectors.cards.map(({ user }) => user.id)
const pages = () => testSession.backEnd.requests.find(feed)
const swipeTo = (last: number) => {
  for (let index = model.selectors.currIndex + 1; index <= last; index += 1) model.actions.swipeNext({ index })
}
/** Waits for the dislikes, which are sent only after the cards have moved. */
const passed = (times: number) => vi.waitFor(() => expect(disliked).toHaveBeenCalledTimes(times))
const idle = () => vi.waitFor(() => expect(model.selectors.isLoading).toBe(false))

describe('the feed', () => {
  it('fetches more people when only three cards are left', async () => {
    await fetch()
    expect(ids()).toHaveLength(14)
    swipeTo(9)
    expect(pages()).toHaveLength(1)
    swipeTo(10)
    expect(model.selectors.isLoading).toBe(true)
    await idle()
    expect(pages()).toHaveLength(2)
    expect(new Set(ids()).size).toBe(ids().length)

    const [first = ''] = ids()
    swipeTo(20)
    await idle()
    testSession.backEnd.world.users.get(testSession.userId)?.opinions.delete(first)
    await fetch({ reload: true })
    const keys = model.selectors.cards.map(({ key }) => key)
    expect(keys).toEqual(expect.arrayContaining([first, `${first}-1`]))
    expect(new Set(keys).size).toBe(keys.length)
  })

  it('preloads the pictures of new cards even if an earlier video doesn’t load', async () => {
    const allMedia = [...testSession.backEnd.world.users.values()].flatMap(({ media }) => media)
    for (const medium of allMedia) medium.tags = medium.kind === 'videos' ? ['thumbnail'] : []
    testSession.backEnd.faults.silence({ path: /swipe$/ })
    vi.spyOn(console, 'warn').mockImplementation(() => {}) // hides warnings about videos that load after the test
    await fetch()
    vi.mocked(preloadNextImages).mockClear()
    swipeTo(10)
    await idle()
    const ready = JSON.stringify(vi.mocked(preloadNextImages).mock.calls)
    for (const id of ids().slice(10)) expect(ready).toContain(`/users/${id}/`)
  })

  it('sends only one request when a screen fetches people during a reload', async () => {
    testSession.backEnd.faults.delay(feed, 50)
    const loading = fetch({ reload: true })
    await vi.waitFor(() => expect(pages()).toHaveLength(1))
    expect(await fetch()).toBe('done')
    expect(model.selectors.isLoading).toBe(true)

    expect(await loading).toBe('done')
    expect(model.selectors.isLoading).toBe(false)
    expect(pages()).toHaveLength(1)
    expect(ids()).toHaveLength(14)
  })

  it('fetches new people when the mental age or the preferences change', async () => {
    mentalAge$.next(0)
    const loading = fetch()
    expect(model.selectors.isLoading).toBe(true)
    expect(pages()).toHaveLength(0)
    mentalAge$.next(31)
    await loading
    expect(ids()).toHaveLength(14)

    mentalAge$.next(32)
    await vi.waitFor(() => expect(pages()).toHaveLength(2))
    wsEvents.start(testSession.userId)
    await vi.waitFor(() => {
      testSession.backEnd.send(testSession.userId, { label: 'event.users.preferences.search.updated', payload: {} })
      expect(pages().length).toBeGreaterThan(2)
    })
    wsEvents.stop()
  })

  it('is fetched again when the network returns after a failure', async () => {
    testSession.backEnd.faults.fail(feed, 500, 1)
    expect(await fetch()).toBe('failed')
    expect(model.store.swipes.state).toMatchObject({ error: SwipesErrors.Unknown, isLoading: false })
    connect(false)
    connect(true)
    await vi.waitFor(() => expect(ids()).toHaveLength(14))
    expect(model.selectors.error).toBeUndefined()

    hasTotem = false
    await fetch({ reload: true })
    expect(model.selectors.error, 'the server offers people once it has the totem').toBe(SwipesErrors.Unknown)
    hasTotem = true
    await fetch({ reload: true })
    expect(model.selectors.error).toBe(SwipesErrors.NoUsers)
  })

  it('keeps the current card when another person is removed or put back', async () => {
    await fetch()
    swipeTo(3)
    const [first = '', , , inFront = '', next] = ids()
    model.actions.removeSwipesUser({ userId: first })
    expect(model.selectors.isCurrentCard(inFront)).toBe(true)
    model.actions.removeSwipesUser({ userId: inFront })
    expect(ids()[model.selectors.currIndex]).toBe(next)
    for (let times = 0; times < 2; times += 1) model.actions.returnSwipesUser({ id: first })
    expect(ids().slice(model.selectors.currIndex, model.selectors.currIndex + 2)).toEqual([next, first])
    expect(ids()).toHaveLength(13)
  })

  it('starts with the next three people at the next launch', async () => {
    await fetch()
    swipeTo(2)
    await passed(2)
    await load(StorageKeys.SwipeUsers)
    await getStorage()
    const next = aSwipesModel()
    expect(next.selectors.cards.map(({ user }) => user.id)).toEqual(ids().slice(3, 6))
    expect(next.selectors.currIndex).toBe(0)
    next.dispose()
  })

  it('is cleared at sign-out, and ignores later responses', async () => {
    await fetch()
    testSession.backEnd.faults.delay(feed, 50)
    const loading = fetch({ reload: true })
    await vi.waitFor(() => expect(pages()).toHaveLength(2))
    testSession.signOut()
    expect(await loading).toBe('abandoned')
    expect(model.store.swipes.state).toMatchObject({ cards: [], isLoading: false, lastPageIds: [] })
    expect(await load(StorageKeys.SwipeUsers)).toBeNull()
  })
})

describe('swiping to the next card', () => {
  it('dislikes the person, but swiping back doesn’t', async () => {
    await fetch()
    const [first = '', second = '', third = ''] = ids()
    model.actions.swipeNext({ index: 1, mediaType: MediaType.Video })
    swipeTo(3)
    model.actions.swipePrev({ index: 2 })
    await passed(3)
    expect(disliked.mock.calls.flat()).toEqual([first, second, third].map((userId) => ({ userId })))
    expect(Annals.trackSwipe).toHaveBeenCalledTimes(3)
    expect(Annals.trackSwipe).toHaveBeenCalledWith(AnnalsEvents.ScrollFeed, {
      attendeeId: first,
      mediaType: MediaType.Video,
    })
  })

  it('while offline sends the dislike as soon as there is a connection', async () => {
    await fetch()
    const [first = '', second = ''] = ids()
    connect(false)
    swipeTo(2)
    await passed(2)
    model.actions.resetDislikedUsers()
    expect(Annals.trackSwipe).not.toHaveBeenCalled()
    disliked.mockClear()

    connect(true)
    expect(disliked.mock.calls.flat()).toEqual([{ userId: first }, { userId: second }])
    expect(Annals.trackSwipe).toHaveBeenCalledTimes(2)
    expect(model.store.swipes.state.dislikedInOffline).toEqual([])
  })
})
