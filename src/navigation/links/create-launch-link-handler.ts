import { getRestartDetails } from '@/core/restart-details'

/** Screens can be built anew, and so can the application: what launched it has been dealt with by then. */
export const createLaunchLinkHandler = (act: () => Promise<void>) => {
  let isDone = false
  return () => {
    if (!isDone && getRestartDetails().width === undefined) void act()
    isDone = true
  }
}
