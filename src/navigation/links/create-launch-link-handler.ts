import { getRestartDetails } from '@/core/restart-details'

/**
 * Returns a function that handles the link that has launched the application. Only the first call has an effect, and
 * none after a restart because of a new width.
 */
export const createLaunchLinkHandler = (act: () => Promise<void>) => {
  let isDone = false
  return () => {
    if (!isDone && getRestartDetails().width === undefined) void act()
    isDone = true
  }
}
