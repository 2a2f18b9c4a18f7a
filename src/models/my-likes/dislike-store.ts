import { persistedRecords, StorageKeys } from '@/core/storage'

/** The maximum number of stored dislikes. If there are more, the oldest are removed. */
const MOST = 2000

export type DislikeStore = ReturnType<typeof createDislikeStore>

/**
 * The time of each dislike, by the id of the disliked person. This map is changed in place, because it may be large.
 */
export const createDislikeStore = () => {
  const records = persistedRecords<{ timestamp: number }>(StorageKeys.MyLikes, 'dislikedUsers')
  const stored = Object.entries(records.seed()).sort(([, one], [, other]) => one.timestamp - other.timestamp)
  // The oldest dislikes are first, so that `put` can remove them when there are too many.
  const times = new Map(stored.map(([userId, { timestamp }]) => [userId, timestamp]))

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
