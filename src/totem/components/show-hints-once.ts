import { launchContext } from '@/context/launch-context'
import { load, type StorageKeys, store } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'

/** Shows hints to a user whose id isn't stored under `key` yet. Then stores the id there. */
export const showHintsOnce = async (key: StorageKeys, show: () => void) => {
  const stored = await load(key)
  const { userId } = launchContext.auth.selectors
  const shown = isRecord(stored) ? stored : {}
  if (!userId || isRecord(shown[userId])) return

  show()
  // Stores nothing if loading has failed. Otherwise, the stored ids of other users would be lost.
  const hasRead = stored !== undefined
  if (hasRead) void store(key, { ...shown, [userId]: { areShown: true } })
}
