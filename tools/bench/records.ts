import '../../tests/browser-globals'
import { persistedRecords, StorageKeys } from '@/core/storage'
import { keyValueStore } from '@/platform/storage/key-value-store'
import { formatRatio, measureCallsPerSecond } from './measure'

const CHANGES = 5_000

const aPerson = (id: number, round = 0) => ({ [`20000000${id}`]: { id, round, about: 'x'.repeat(1_000) } })

/**
 * Changes people in a stored list of this length. Returns the bytes that one change writes, and the changes per second.
 */
const measure = async (people: number) => {
  const likes = persistedRecords<{ about: string }>(StorageKeys.Likes, `likes-of-${people}`)
  await likes.write(Object.assign({}, ...Array.from({ length: people }, (_, id) => aPerson(id))))
  const { set } = keyValueStore
  let bytes = 0
  keyValueStore.set = (key, text) => {
    bytes += text.length
    return set(key, text)
  }
  await likes.write(aPerson(7, 1))
  keyValueStore.set = set
  let round = 0
  const perSecond = measureCallsPerSecond(CHANGES, () => likes.write(aPerson((round * 7) % people, round++)))
  return { bytes, perSecond }
}

/** Compares the time for changing one stored person in a short list and in a long list. */
export const benchRecords = async () => {
  const few = await measure(20)
  const many = await measure(2_000)
  return [
    `Bytes written for one change among 2,000 stored people: ${many.bytes}`,
    `Changing one of 2,000 stored people against one of 20: ${formatRatio(few.perSecond, many.perSecond)} times the cost`,
  ]
}
