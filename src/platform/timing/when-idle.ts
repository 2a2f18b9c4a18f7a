const LONGEST_WAIT = 3000

/**
 * Calls `act` when the application is idle, at the latest after `longestWait` ms. Returns a function to cancel the
 * call.
 */
export const whenIdle = (act: () => void, longestWait = LONGEST_WAIT) => {
  if (!('requestIdleCallback' in globalThis)) {
    const timer = setTimeout(act) // Safari has no `requestIdleCallback`, so `act` is called almost at once
    return () => clearTimeout(timer)
  }
  const waiting = requestIdleCallback(() => act(), { timeout: longestWait })
  return () => cancelIdleCallback(waiting)
}
