import { ownRestart } from '@/core/own-restart'

/** Screens can be built anew, and so can the application: what launched it has been dealt with by then. */
export const once = (act: () => Promise<void>) => {
  let isDone = false
  return () => {
    if (!isDone && ownRestart().width === undefined) void act()
    isDone = true
  }
}
