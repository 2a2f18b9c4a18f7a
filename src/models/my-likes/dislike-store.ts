import { persistedRecords, StorageKeys } from '@/core/storage'

/** As many as are remembered. */
const MOST = 2000

export type DislikeStore = ReturnType<typeof createDislikeStore>

/** When the signed-in person has passed whom, on the phone's clock. Changes in place, as it grows with use. */
export const createDislikeStore = () => {
  const records = persistedRecords<{ timestamp: number }>(StorageKeys.MyLikes, 'dislikedUsers')
  const stored = Object.entries(records.seed()).sort(([, one], [, other]) => one.timestamp - other.timestamp)
  const times = new Map(stored.map(([userId, { timestamp }]) => [userId, timestamp])) // the oldest first

  return {
    get: (userId: string) => times.get(userId),
    put: (userId: string, timestamp: number) => {
      times.delete(userId)
      times.set(userId, timestamp)
      records.write({ [userId]: { timestamp } })
      const forgotten: string[] = []
      for (const oldest of times.keys()) {
        if (times.size <= MOST) break
        times.delete(oldest)
        forgotten.push(oldest)
      }
      records.remove(forgotten)
    },
    clear: () => {
      times.clear()
      records.removeFromPersistence()
    },
  }
}
