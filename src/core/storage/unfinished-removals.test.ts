import { afterEach, beforeEach, expect, it, vi } from 'vitest'

/** A start of the application, with a store that can be made to fail until the next one. */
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
  'goes on with a wipe at the next start, and spares what was written since, where the store refuses %s',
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

it('hides from the models what can’t be removed at the next start either', async () => {
  const first = await aStart()
  vi.spyOn(first.keyValueStore, 'removeMany').mockImplementation(never) // the application ends meanwhile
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

it('tries a single removal again, too', async () => {
  const { keyValueStore, remove, store } = await aStart()
  vi.spyOn(keyValueStore, 'removeMany').mockImplementationOnce(fails)
  expect(await remove('likes')).toBe(false)
  await store('any', 1)
  expect(Object.keys(localStorage)).toEqual(['matches', 'any'])
})

it('forgets a secret at the next start that couldn’t be removed, unless there is a new one', async () => {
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
