import { of } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { outcomeOf } from '@/core/framework'
import { empty, load } from '@/core/storage'
import { keyValueStore } from '@/platform/storage/key-value-store'
import { createLikesModel } from '../likes/create-likes-model'
import { simulateRestart } from '../testing/simulate-restart'
import { createTestEvent, FakePeopleServer } from './testing/fake-people-server'

let server: FakePeopleServer
let likes: ReturnType<typeof createLikesModel>

/** Events of each second before this one: "99" is the newest of a hundred. */
const until = (end: number, begin = 0) =>
  Array.from({ length: end - begin }, (_, index) => createTestEvent(String(end - 1 - index), end - 1 - index))
const ids = () => likes.selectors.likesIds
const idsOf = (events: { 'user-id': string }[]) => events.map((event) => event['user-id'])

const start = () => {
  likes?.dispose()
  likes = createLikesModel({ getCurrentUserId: () => 'me', checkLikedUsers: () => {} }, server.api)
}
const fetchLikes = async (events = server.events) => {
  server.events = events
  server.pages = []
  return outcomeOf(likes.actions.fetchLikes, undefined)
}

beforeEach(async () => {
  await empty()
  server = new FakePeopleServer()
  start()
})
afterEach(() => likes.dispose())

describe('a fetch', () => {
  it('reads everybody once, and then only who is new', async () => {
    await fetchLikes(until(130))
    expect(server.pages).toEqual([0, 1, 2])
    await fetchLikes(until(133))
    expect(server.pages).toEqual([0])
    expect(ids()).toEqual(idsOf(server.events))
  })

  it('leaves no hole where an earlier one has broken off', async () => {
    await fetchLikes(until(100))
    server.onPage = (page) => {
      if (page === 1) throw new Error('offline')
    }
    expect(await fetchLikes(until(220))).toBe('failed')
    expect(ids()).toHaveLength(150)

    server.onPage = () => {}
    await fetchLikes()
    expect(server.pages).toEqual([0, 1, 2])
    expect(ids()).toEqual(idsOf(server.events))
  })

  it('knows less than what happens meanwhile', async () => {
    await fetchLikes(until(3))
    server.onPage = () => {
      likes.actions.addLike({ userId: 'new', event: createTestEvent('new', 9) })
      likes.actions.markAsRead({ userId: '1' })
      likes.actions.removeLike({ userId: '0' })
    }
    await fetchLikes()
    expect(ids()).toEqual(['new', '2', '1'])
    expect(likes.selectors.unreadMessages).toBe(2)
  })

  it('loses nobody by a page that is short, or by a count that says nothing', async () => {
    await fetchLikes(until(130))
    server.hidden = '120'
    await fetchLikes()
    expect(ids()).toHaveLength(129)

    vi.spyOn(server.api, 'apiGetCount').mockReturnValue(of({} as { value: number }))
    start()
    expect(await fetchLikes()).toBe('failed')
    expect(ids()).toHaveLength(129)
  })

  it('reads the pages that a screen asks for, and tells it how many there are', async () => {
    server.events = until(130)
    const callback = vi.fn()
    await outcomeOf(likes.actions.fetchLikesByPage, { page: 0, maxPage: 0, fetchLatest: false, callback })
    expect(callback).toHaveBeenCalledExactlyOnceWith(2)
    await outcomeOf(likes.actions.fetchLikesByPage, { page: 1, maxPage: 2, fetchLatest: true })
    expect(server.pages).toEqual([0, 1, 2])
    expect(ids()).toEqual(idsOf(server.events))
  })
})

it('reads everybody again after a restart when not all of them could be stored', async () => {
  const { set } = keyValueStore
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(keyValueStore, 'set').mockImplementation((key, text) =>
    key.endsWith('/3') ? Promise.reject(new Error('full')) : set(key, text),
  )
  await fetchLikes(until(120))
  await load('') // until the store has refused
  await simulateRestart()
  vi.restoreAllMocks()
  start()
  expect(ids().length).toBeLessThan(120)
  await fetchLikes()
  expect(ids()).toHaveLength(120)
})

it('keeps the newer of two events that come in the wrong order', async () => {
  await fetchLikes([createTestEvent('1', 5), createTestEvent('0', 2)])
  likes.actions.addLike({ userId: '0', event: createTestEvent('0', 9) })
  likes.actions.addLike({ userId: '0', event: createTestEvent('0', 4) })
  expect(ids()).toEqual(['0', '1'])
})

describe('whoever the server no longer lists leaves', () => {
  const [late, soon, now] = [createTestEvent('late', 3), createTestEvent('soon', 2), createTestEvent('now', 1)]

  it.each([
    ['between others', [late, soon, now], [late, now], ['late', 'now']],
    ['at both ends', [late, soon, now], [soon], ['soon']],
    ['altogether', [late, soon, { ...now, timestamp: '?' }], [], []],
    [
      'but nobody else of the same second',
      [late, soon, createTestEvent('too', 2), now],
      [late, createTestEvent('too', 2), now],
      ['late', 'too', 'now'],
    ],
    [
      'but nobody whose time is unreadable',
      [late, { ...soon, timestamp: '?' }],
      [late, { ...soon, timestamp: '' }],
      ['late', 'soon'],
    ],
    [
      'and who has no photo any more',
      [late, soon],
      [late, { ...soon, 'user-details': { ...soon['user-details'], media: [] } }],
      ['late'],
    ],
  ])('%s', async (_, before, after, expected) => {
    await fetchLikes(before)
    expect(ids()).toEqual(idsOf(before))
    await fetchLikes(after)
    expect(ids()).toEqual(expected)
  })

  it('also further down than anybody new', async () => {
    await fetchLikes(until(130))
    await fetchLikes(server.events.filter((event) => event['user-id'] !== '20'))
    expect(ids()).toEqual(idsOf(server.events))
  })

  it('also between two pages, but nobody who has moved up there while they were read', async () => {
    const without = (userId: string) => server.events.filter((event) => event['user-id'] !== userId)
    await fetchLikes(until(130))
    await fetchLikes(without('79'))
    expect(ids()).toEqual(idsOf(server.events))

    server.onPage = (page) => {
      if (page === 0) server.events = server.events.slice(1)
    }
    await fetchLikes(without('20'))
    expect(ids()).toEqual(['129', ...idsOf(server.events)])
  })

  it('but not because of a page that doesn’t reach as far', async () => {
    await fetchLikes(until(120))
    server.events = server.events.filter((event) => !['110', '60', '5'].includes(event['user-id']))
    await outcomeOf(likes.actions.fetchLikesByPage, { page: 1, maxPage: 2, fetchLatest: false })
    expect(ids()).toHaveLength(119)
    expect(ids()).not.toContain('60')
  })
})

it('holds 2,000 people through 5,000 events, writes little for each, and finds them again', async () => {
  await fetchLikes(until(2000))
  await load('') // until all is written
  const written = vi.spyOn(keyValueStore, 'set')
  likes.actions.addLike({ userId: '7', event: createTestEvent('7', 2000) })
  await load('')
  expect(written.mock.calls.reduce((sum, [, text]) => sum + text.length, 0)).toBeLessThan(10_000)

  const events = Array.from({ length: 5000 }, (_, index) => createTestEvent(String((index * 7) % 2001), 3000 + index))
  for (const event of events) likes.actions.addLike({ userId: event['user-id'], event })
  const expected = [...new Set(idsOf(events.toReversed()))]
  await vi.waitFor(() => expect(ids()).toEqual(expected)) // one of them had to be read first
  expect(likes.selectors.unreadMessages).toBe(2001)

  await simulateRestart()
  start()
  expect(ids()).toEqual(expected)
  expect(likes.selectors.unreadMessages).toBe(2001)
})
