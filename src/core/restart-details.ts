import { restartApplication } from '@/platform/device/restart'
import { persisted, StorageKeys } from './storage'

interface OwnRestart {
  /** The window's new width, which is the reason for the restart. */
  width?: number
  /** The chat that was focused, with a person or of a group. */
  chat?: { userId?: string; groupId?: string }
}

const { seed, storeToPersistence, removeFromPersistence } = persisted<OwnRestart>(StorageKeys.OwnRestart)

let start: OwnRestart | undefined

/** What the application restarted itself for. Empty if the user launched it. */
export const getRestartDetails = () => {
  if (!start) {
    start = seed({})
    if (start.width !== undefined) void removeFromPersistence() // the user launches it the next time
  }
  return start
}

export const restartApplicationWithDetails = async (restart: OwnRestart) => {
  await storeToPersistence(restart)
  restartApplication()
}
