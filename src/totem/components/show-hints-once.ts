import { launchContext } from '@/context/launch-context'
import { load, type StorageKeys, store } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'

/** Shows hints to a user who hasn't had them, and remembers that. The key holds who has. */
export const showHintsOnce = async (key: StorageKeys, show: () => void) => {
  const stored = await load(key)
  const { userId } = launchContext.auth.selectors
  const shown = isRecord(stored) ? stored : {}
  if (!userId || isRecord(shown[userId])) return

  show()
  const hasRead = stored !== undefined // otherwise the others' entries would get lost
  if (hasRead) void store(key, { ...shown, [userId]: { areShown: true } })
}
