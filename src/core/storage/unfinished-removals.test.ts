import { afterEach, beforeEach, expect, it, vi } from 'vitest'

/** Launches the application, and returns its storage. A test can make this storage fail until the next launch. */
const aStart = async () => {
  vi.resetModules()
  const { keyValueStore } = await import('@/platform/storage/key-value-store')
  const storage = await import('.')
  await storage.getStorage()
  return { ...storage, keyValueStore }
}
const fails = () => Promise.reject(new Error('the store is busy'))
const never = () => new Promise<never>(() => {})

beforeEach(() => {
  localStorage.clear()
  localStorage.setItem('likes', '"of the last person"')
  localStorage.setItem('matches', '"of the last person"')
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => void vi.restoreAllMocks())

it.each([['removeMany'], ['removeMany', 'keys']] as const)(
  'removes the previous user’s data at the next launch if `%s` has failed',
  async (...refused) => {
    const { emptyWithoutHostsAndNotificationsRequest, keyValueStore, load, remove, store } = await aStart()
    for (const call of refused) vi.spyOn(keyValueStore, call).mockImplementation(fails)
    const removed = remove('likes')
    expect(await emptyWithoutHostsAndNotificationsRequest()).toBe(false)
    expect(await removed).toBe(false)
    expect(await load('likes')).toBeNull()
    await store('matches', 'of the next person')
    expect(await load('matches')).toBe('of the next person')
    expect(localStorage.getItem('likes')).toContain('last')

    const { initialLocalStorage } = await aStart()
    expect(initialLocalStorage).toEqual({ matches: 'of the next person' })
    expect(Object.keys(localStorage)).toEqual(['matches'])
  },
)

it('never loads the previous user’s data, even if its removal fails twice', async () => {
  const first = await aStart()
  // The removal never ends, as if the application was closed at this moment.
  vi.spyOn(first.keyValueStore, 'removeMany').mockImplementation(never)
  first.emptyWithoutHostsAndNotificationsRequest()
  await vi.waitFor(() => expect(first.keyValueStore.removeMany).toHaveBeenCalled())

  vi.resetModules()
  const { keyValueStore } = await import('@/platform/storage/key-value-store')
  vi.spyOn(keyValueStore, 'removeMany').mockImplementationOnce(fails)
  const { getStorage, load } = await import('.')
  expect(await getStorage()).toEqual({})
  expect(await load('likes')).toBeNull()
  expect(Object.keys(localStorage)).toEqual([])
})

it('repeats a failed removal at the next write', async () => {
  const { keyValueStore, remove, store } = await aStart()
  vi.spyOn(keyValueStore, 'removeMany').mockImplementationOnce(fails)
  expect(await remove('likes')).toBe(false)
  await store('any', 1)
  expect(Object.keys(localStorage)).toEqual(['matches', 'any'])
})

it('removes a secret at the next launch if the first removal has failed', async () => {
  const { emptyWithoutHostsAndNotificationsRequest, loadSecret, removeSecret, storeSecret } = await aStart()
  const { secureStore } = await import('@/platform/storage/secure-store')
  vi.spyOn(secureStore, 'remove').mockImplementation(fails)
  for (const key of ['session', 'other']) await storeSecret(key, 'of the last person')
  const removed = ['session', 'other'].map(removeSecret)
  emptyWithoutHostsAndNotificationsRequest()
  expect(await Promise.all(removed)).toEqual([false, false])
  expect(await loadSecret('session')).toBeUndefined()
  await storeSecret('other', 'of the next person')
  await vi.waitFor(() => expect(localStorage.getItem('unremoved-secrets')).toBe('["session"]'))

  const next = await aStart()
  expect(await next.loadSecret('session')).toBeNull()
  expect(await next.loadSecret('other')).toBe('of the next person')
  expect(await secureStore.get('session')).toBeNull()
})
