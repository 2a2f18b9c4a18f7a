import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { keyValueStore } from '@/platform/storage/key-value-store'
import {
  emptyWithoutHostsAndNotificationsRequest,
  getStorage,
  initialLocalStorage,
  load,
  persisted,
  persistedOnDemand,
  persistedRecords,
  StorageKeys,
} from '.'

interface Person {
  name: string
  about?: string
}

const aPerson = (name: string, length = 1_000): Person => ({ name, about: 'x'.repeat(length) })
const people = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`200000${index}`, aPerson(`Ann ${index}`)]))

const forgetSnapshot = () => {
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
}

/** Launches the application again, and returns the stored likes. */
const aStart = async () => {
  await load('') // waits until all writes are done
  forgetSnapshot()
  await getStorage()
  const likes = persistedRecords<Person>(StorageKeys.Likes, 'likes')
  return { likes, stored: likes.seed() }
}

const bytesOf = async (work: () => Promise<unknown>) => {
  const written = vi.spyOn(keyValueStore, 'set')
  written.mockClear()
  await work()
  return written.mock.calls.reduce((sum, [, text]) => sum + text.length, 0)
}

beforeEach(() => {
  localStorage.clear()
  forgetSnapshot()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => void vi.restoreAllMocks())

it('writes only little data when one record in a long list changes', async () => {
  const { likes } = await aStart()
  await likes.write(people(5))
  await likes.write(people(2_000))
  const expected: Record<string, Person> = people(2_000)

  const changes: Record<string, Person>[] = [
    { 2000007: aPerson('Ben') },
    { 2000007: aPerson('Ben', 3_000) },
    { new: { name: 'Cleo' } },
    { new: aPerson('Cleo') },
  ]
  for (const change of changes) {
    expect(await bytesOf(() => likes.write(change))).toBeLessThan(10_000)
    Object.assign(expected, change)
  }
  expect(await bytesOf(() => likes.remove(['2000008']))).toBeLessThan(5_000)
  delete expected['2000008']

  expect((await aStart()).stored).toEqual(expected)
  expect(Object.keys(localStorage).length).toBeLessThan(600)
})

it('splits growing records into small pieces', async () => {
  const { likes } = await aStart()
  const ids = Array.from({ length: 200 }, (_, index) => `id ${index}`)
  await likes.write(Object.fromEntries(ids.map((id) => [id, { name: '' }])))
  for (let round = 0; round < 25; round += 1) for (const id of ids) likes.write({ [id]: aPerson(`${id}, ${round}`) })
  likes.remove(ids.slice(100))

  const { stored } = await aStart()
  expect(stored).toEqual(Object.fromEntries(ids.slice(0, 100).map((id) => [id, aPerson(`${id}, 24`)])))
  const texts = Object.keys(localStorage).map((key) => localStorage.getItem(key) ?? '')
  expect(Math.max(...texts.map(({ length }) => length))).toBeLessThan(5_100)
})

it('removes only the previous user’s records at the sign-out', async () => {
  const { likes } = await aStart()
  await likes.write(people(100))
  likes.write({ late: aPerson('Late') })
  const wiped = emptyWithoutHostsAndNotificationsRequest() // removes all data of the user, also these records
  likes.write({ 2000007: aPerson('of the next person') })
  await wiped

  const next = await aStart()
  expect(next.stored).toEqual({ 2000007: aPerson('of the next person') })
  await next.likes.removeFromPersistence()
  expect(Object.keys(localStorage)).toEqual([])
})

it('loads records that older versions stored as one value', async () => {
  const old = { likes: { ann: aPerson('Ann'), ben: 'unreadable' }, likesIds: ['ann', 'ben'], count: 2 }
  localStorage.setItem(StorageKeys.Likes, JSON.stringify(old))
  const { likes, stored } = await aStart()
  expect(stored).toEqual({ ann: aPerson('Ann') })
  expect(persisted(StorageKeys.Likes).seed({})).toEqual({ count: 2 })

  await likes.remove(['ann'])
  expect((await aStart()).stored).toEqual({})
})

it('loads all valid records if some stored data is invalid', async () => {
  const { likes } = await aStart()
  await likes.write(people(40))
  const [broken = '', odd = ''] = Object.keys(localStorage)
  localStorage.setItem(broken, '{"ann":')
  localStorage.setItem(odd, '[1]')
  expect(Object.keys((await aStart()).stored)).toHaveLength(32)
})

it('loads a record only once if two copies are stored', async () => {
  localStorage.setItem('likes/likes/0', JSON.stringify({ ann: aPerson('Ann'), ben: aPerson('Ben') }))
  localStorage.setItem('likes/likes/1', JSON.stringify({ ann: aPerson('Ann') }))
  const { likes } = await aStart()
  likes.remove(['ann'])
  expect((await aStart()).stored).toEqual({ ben: aPerson('Ben') })
})

it('loads the messages of a chat only when they are requested, not at launch', async () => {
  const chats = persistedOnDemand<{ texts: string[] }>(StorageKeys.Messages)
  await Promise.all([chats.write('ann', () => ({ texts: ['Hi'] })), chats.write('ben', () => ({ texts: [] }))])
  localStorage.setItem('Bonus: a hug', 'true') // loaded at launch, because this key isn't in `StorageKeys`
  expect(await getStorage()).toEqual({ 'Bonus: a hug': true })
  expect(await chats.load('ann')).toEqual({ texts: ['Hi'] })
  await chats.remove('ann')
  expect(await chats.load('ann')).toBeUndefined()

  await emptyWithoutHostsAndNotificationsRequest()
  expect(await chats.load('ben')).toBeUndefined()
})
