const LONGEST_WAIT = 3000

/** Waits until screens have been drawn and moved, so that what comes next runs smoothly. The returned function ends that. */
export const whenIdle = (act: () => void, longestWait = LONGEST_WAIT) => {
  if (!('requestIdleCallback' in globalThis)) {
    const timer = setTimeout(act) // Safari
    return () => clearTimeout(timer)
  }
  const waiting = requestIdleCallback(() => act(), { timeout: longestWait })
  return () => cancelIdleCallback(waiting)
}
