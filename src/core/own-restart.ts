import { restartApplication } from '@/platform/device/restart'
import { persisted, StorageKeys } from './storage'

const { seed, storeToPersistence, removeFromPersistence } = persisted<{ width?: number }>(StorageKeys.OwnRestart)

let start: { width?: number } | undefined

/** The width of the window that the application has started itself anew for; nothing if somebody has opened it. */
export const widthOfRestart = () => {
  if (!start) {
    start = seed({})
    if (start.width !== undefined) void removeFromPersistence() // the next start is somebody's own
  }
  return start.width
}

export const restartFor = async (width: number) => {
  await storeToPersistence({ width })
  restartApplication()
}
