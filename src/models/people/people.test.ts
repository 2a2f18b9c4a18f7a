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

/** Creates one event for each second from `begin` to `end - 1`, newest first. The user ids are the seconds. */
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
  it('gets all pages the first time, and later only pages with new people', async () => {
    await fetchLikes(until(130))
    expect(server.pages).toEqual([0, 1, 2])
    await fetchLikes(until(133))
    expect(server.pages).toEqual([0])
    expect(ids()).toEqual(idsOf(server.events))
  })

  it('gets the people whom an interrupted fetch has missed', async () => {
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

  it('doesn’t overwrite changes that happen during the fetch', async () => {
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

  it('keeps the other people if the response is incomplete', async () => {
    await fetchLikes(until(130))
    server.hidden = '120'
    await fetchLikes()
    expect(ids()).toHaveLength(129)

    vi.spyOn(server.api, 'apiGetCount').mockReturnValue(of({} as { value: number }))
    start()
    expect(await fetchLikes()).toBe('failed')
    expect(ids()).toHaveLength(129)
  })

  it('gets only the pages that a screen requests', async () => {
    server.events = until(130)
    const callback = vi.fn()
    await outcomeOf(likes.actions.fetchLikesByPage, { page: 0, maxPage: 0, fetchLatest: false, callback })
    expect(callback).toHaveBeenCalledExactlyOnceWith(2)
    await outcomeOf(likes.actions.fetchLikesByPage, { page: 1, maxPage: 2, fetchLatest: true })
    expect(server.pages).toEqual([0, 1, 2])
    expect(ids()).toEqual(idsOf(server.events))
  })
})

it('fetches all people again after a restart if some couldn’t be stored', async () => {
  const { set } = keyValueStore
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(keyValueStore, 'set').mockImplementation((key, text) =>
    key.endsWith('/3') ? Promise.reject(new Error('full')) : set(key, text),
  )
  await fetchLikes(until(120))
  await load('') // waits until the storage has refused the write
  await simulateRestart()
  vi.restoreAllMocks()
  start()
  expect(ids().length).toBeLessThan(120)
  await fetchLikes()
  expect(ids()).toHaveLength(120)
})

it('keeps the newer of two events that arrive in the wrong order', async () => {
  await fetchLikes([createTestEvent('1', 5), createTestEvent('0', 2)])
  likes.actions.addLike({ userId: '0', event: createTestEvent('0', 9) })
  likes.actions.addLike({ userId: '0', event: createTestEvent('0', 4) })
  expect(ids()).toEqual(['0', '1'])
})

describe('people whom the server no longer lists', () => {
  const [late, soon, now] = [createTestEvent('late', 3), createTestEvent('soon', 2), createTestEvent('now', 1)]

  it.each([
    ['from the middle of the list', [late, soon, now], [late, now], ['late', 'now']],
    ['from both ends of the list', [late, soon, now], [soon], ['soon']],
    ['when the server lists no people at all', [late, soon, { ...now, timestamp: '?' }], [], []],
    [
      'while others with the same time stay',
      [late, soon, createTestEvent('too', 2), now],
      [late, createTestEvent('too', 2), now],
      ['late', 'too', 'now'],
    ],
    [
      'while people with an invalid time stay',
      [late, { ...soon, timestamp: '?' }],
      [late, { ...soon, timestamp: '' }],
      ['late', 'soon'],
    ],
    [
      'together with people who no longer have a photo',
      [late, soon],
      [late, { ...soon, 'user-details': { ...soon['user-details'], media: [] } }],
      ['late'],
    ],
  ])('are removed %s', async (_, before, after, expected) => {
    await fetchLikes(before)
    expect(ids()).toEqual(idsOf(before))
    await fetchLikes(after)
    expect(ids()).toEqual(expected)
  })

  it('are removed from the last page, too', async () => {
    await fetchLikes(until(130))
    await fetchLikes(server.events.filter((event) => event['user-id'] !== '20'))
    expect(ids()).toEqual(idsOf(server.events))
  })

  it('are removed even if they were between two pages', async () => {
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

  it('are removed when their page is fetched', async () => {
    await fetchLikes(until(120))
    server.events = server.events.filter((event) => !['110', '60', '5'].includes(event['user-id']))
    await outcomeOf(likes.actions.fetchLikesByPage, { page: 1, maxPage: 2, fetchLatest: false })
    expect(ids()).toHaveLength(119)
    expect(ids()).not.toContain('60')
  })
})

it('restores a list of 2,000 people after a restart', async () => {
  await fetchLikes(until(2000))
  await load('') // waits until everything is stored
  const written = vi.spyOn(keyValueStore, 'set')
  likes.actions.addLike({ userId: '7', event: createTestEvent('7', 2000) })
  await load('')
  expect(written.mock.calls.reduce((sum, [, text]) => sum + text.length, 0)).toBeLessThan(10_000)

  const events = Array.from({ length: 5000 }, (_, index) => createTestEvent(String((index * 7) % 2001), 3000 + index))
  for (const event of events) likes.actions.addLike({ userId: event['user-id'], event })
  const expected = [...new Set(idsOf(events.toReversed()))]
  await vi.waitFor(() => expect(ids()).toEqual(expected)) // waits until the profile of a new person is fetched
  expect(likes.selectors.unreadMessages).toBe(2001)

  await simulateRestart()
  start()
  expect(ids()).toEqual(expected)
  expect(likes.selectors.unreadMessages).toBe(2001)
})
