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

describe('loading the storage at launch', () => {
  it('leaves out invalid values', async () => {
    localStorage.setItem(StorageKeys.ApiHost, 'api.example.org')
    localStorage.setItem(StorageKeys.Likes, '{"likes":')
    localStorage.setItem(StorageKeys.Matches, '{"matches":1}')
    localStorage.setItem(StorageKeys.Contacts, '')
    expect(await getStorage()).toEqual({
      [StorageKeys.ApiHost]: 'api.example.org',
      [StorageKeys.Matches]: { matches: 1 },
    })
  })

  it('returns strings that older versions stored without quotes', async () => {
    for (const text of ['20000000042', 'api.example.org', 'null-host', '"quoted"']) {
      localStorage.setItem(StorageKeys.LastLike, text)
      const expected = text.replaceAll('"', '')
      expect(await getStorage()).toEqual({ [StorageKeys.LastLike]: expected })
      expect(await load(StorageKeys.LastLike)).toBe(expected)
    }
  })

  it('loads each key separately if loading all keys together fails', async () => {
    localStorage.setItem(StorageKeys.Matches, '{"matches":1}')
    localStorage.setItem(StorageKeys.Likes, '{"likes":1}')
    vi.spyOn(keyValueStore, 'getMany').mockRejectedValue(new Error('row too big'))
    const { get } = keyValueStore
    vi.spyOn(keyValueStore, 'get').mockImplementation((key) =>
      key === StorageKeys.Likes ? Promise.reject(new Error('row too big')) : get(key),
    )
    expect(await getStorage()).toEqual({ [StorageKeys.Matches]: { matches: 1 } })
  })

  it('ignores the stored state of a model if it isn’t a record', async () => {
    localStorage.setItem(StorageKeys.Likes, '[1]')
    localStorage.setItem(StorageKeys.Matches, '{"count":2}')
    await getStorage()
    expect(persisted<{ count: number }>(StorageKeys.Likes).seed({ count: 0 })).toEqual({ count: 0 })
    expect(persisted<{ count: number }>(StorageKeys.Matches).seed({ count: 0 })).toEqual({ count: 2 })
  })
})

describe('writing to the storage', () => {
  it('writes only the newest of many quick changes', async () => {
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

  it('never restores a removed value', async () => {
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

  it('happens at once if the application goes to the background', async () => {
    await store('any', 1)
    store('any', 2)
    phone.become('background')
    await new Promise((passed) => setTimeout(passed))
    expect(localStorage.getItem('any')).toBe('2')
  })

  it('resolves with false if the storage is full', async () => {
    vi.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('full'))
    expect(await store('any', 1)).toBe(false)
  })
})

it('a sign-out removes the user’s data, but not the phone’s settings', async () => {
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
