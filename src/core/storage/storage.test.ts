import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { ApplicationState } from '@/platform/device/app-state'
import { keyValueStore } from '@/platform/storage/key-value-store'
import {
  emptyWithoutHostsAndNotificationsRequest,
  getStorage,
  initialLocalStorage,
  load,
  persisted,
  remove,
  StorageKeys,
  store,
} from '.'

const phone = vi.hoisted(() => ({ become: (_state: ApplicationState) => {} }))
vi.mock('@/platform/device/app-state', () => ({
  onApplicationStateChange: (listener: typeof phone.become) => {
    phone.become = listener
  },
}))

beforeEach(() => {
  localStorage.clear()
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => void vi.restoreAllMocks())

describe('the snapshot', () => {
  it('leaves out what is unreadable and keeps the rest', async () => {
    localStorage.setItem(StorageKeys.ApiHost, 'api.example.org')
    localStorage.setItem(StorageKeys.Likes, '{"likes":')
    localStorage.setItem(StorageKeys.Matches, '{"matches":1}')
    localStorage.setItem(StorageKeys.Contacts, '')
    expect(await getStorage()).toEqual({
      [StorageKeys.ApiHost]: 'api.example.org',
      [StorageKeys.Matches]: { matches: 1 },
    })
  })

  it('has a text also where it was written raw, and so has a later read', async () => {
    for (const text of ['20000000042', 'api.example.org', 'null-host', '"quoted"']) {
      localStorage.setItem(StorageKeys.LastLike, text)
      const expected = text.replaceAll('"', '')
      expect(await getStorage()).toEqual({ [StorageKeys.LastLike]: expected })
      expect(await load(StorageKeys.LastLike)).toBe(expected)
    }
  })

  it('is read key by key when the store refuses to read all at once', async () => {
    localStorage.setItem(StorageKeys.Matches, '{"matches":1}')
    localStorage.setItem(StorageKeys.Likes, '{"likes":1}')
    vi.spyOn(keyValueStore, 'getMany').mockRejectedValue(new Error('row too big'))
    const { get } = keyValueStore
    vi.spyOn(keyValueStore, 'get').mockImplementation((key) =>
      key === StorageKeys.Likes ? Promise.reject(new Error('row too big')) : get(key),
    )
    expect(await getStorage()).toEqual({ [StorageKeys.Matches]: { matches: 1 } })
  })

  it('seeds a model only with a record', async () => {
    localStorage.setItem(StorageKeys.Likes, '[1]')
    localStorage.setItem(StorageKeys.Matches, '{"count":2}')
    await getStorage()
    expect(persisted<{ count: number }>(StorageKeys.Likes).seed({ count: 0 })).toEqual({ count: 0 })
    expect(persisted<{ count: number }>(StorageKeys.Matches).seed({ count: 0 })).toEqual({ count: 2 })
  })
})

describe('writing', () => {
  it('writes a burst once, the newest value last, also when the store is slow', async () => {
    const { set } = keyValueStore
    const written = vi.spyOn(keyValueStore, 'set').mockImplementation(async (key, text) => {
      await new Promise((passed) => setTimeout(passed, text === '"first"' ? 30 : 0))
      return set(key, text)
    })
    store('slow', 'first')
    expect(await load('slow')).toBe('first')
    const answers = await Promise.all(Array.from({ length: 1000 }, (_, count) => store('slow', count)))
    expect(answers.every(Boolean)).toBe(true)
    expect(localStorage.getItem('slow')).toBe('999')
    expect(written).toHaveBeenCalledTimes(2)
  })

  it('lets no older write overtake a removal', async () => {
    const { set } = keyValueStore
    const slowly = vi.spyOn(keyValueStore, 'set').mockImplementation(async (key, text) => {
      await new Promise((passed) => setTimeout(passed, 300))
      return set(key, text)
    })
    const written = store('gone', 'value')
    await vi.waitFor(() => expect(slowly).toHaveBeenCalled())
    await Promise.all([written, remove('gone')])
    expect(await load('gone')).toBeNull()
  })

  it('waits no longer when the application leaves the foreground', async () => {
    await store('any', 1)
    store('any', 2)
    phone.become('background')
    await new Promise((passed) => setTimeout(passed))
    expect(localStorage.getItem('any')).toBe('2')
  })

  it('tells when the store is full', async () => {
    vi.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('full'))
    expect(await store('any', 1)).toBe(false)
  })
})

it('a sign-out leaves the spared keys alone, in the store and in the snapshot', async () => {
  for (const key of Object.values(StorageKeys)) localStorage.setItem(key, '1')
  localStorage.setItem('a key of other code', 'true')
  await getStorage()
  store(StorageKeys.Likes, 'of the last user')
  const wiped = emptyWithoutHostsAndNotificationsRequest()
  store(StorageKeys.Matches, 'of the next user')
  await wiped
  expect(await load(StorageKeys.Matches)).toBe('of the next user')
  expect(Object.keys(localStorage)).toHaveLength(13 + 1)
  expect(Object.keys(initialLocalStorage)).toHaveLength(13)
})
