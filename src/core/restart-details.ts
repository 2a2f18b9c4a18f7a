import { restartApplication } from '@/platform/device/restart'
import { persisted, StorageKeys } from './storage'

interface OwnRestart {
  /** The new width of the window. The application restarts because this width has changed. */
  width?: number
  /** The chat that was focused before the restart: a chat with one person, or a group chat. */
  chat?: { userId?: string; groupId?: string }
}

const { seed, storeToPersistence, removeFromPersistence } = persisted<OwnRestart>(StorageKeys.OwnRestart)

let start: OwnRestart | undefined

/**
 * Returns the details that `restartApplicationWithDetails` has stored for this launch. Returns an empty object at all
 * other launches.
 */
export const getRestartDetails = () => {
  if (!start) {
    start = seed({})
    // Removes the details from storage, because they are only for this launch.
    if (start.width !== undefined) void removeFromPersistence()
  }
  return start
}

export const restartApplicationWithDetails = async (restart: OwnRestart) => {
  await storeToPersistence(restart)
  restartApplication()
}
