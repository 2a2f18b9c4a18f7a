import { whenIdle } from '@/platform/timing/when-idle'

/** In ms. After this time, the rest of the application loads even if the first screen isn't complete. */
const LONGEST_START = 5000

let start: Promise<unknown> = Promise.resolve()

/**
 * Call this at launch with a promise that resolves when the first screen is complete. `runAfterFirstScreen` waits for
 * this promise, but not longer than `LONGEST_START`.
 */
export const setFirstScreenPromise = (firstScreen: Promise<unknown>) => {
  start = Promise.race([firstScreen, new Promise((end) => setTimeout(end, LONGEST_START))])
}

/**
 * Calls `act` when the first screen is complete and the application is idle. If the application stays busy, calls `act`
 * after `longestWait` ms. Safari doesn't wait until the application is idle. Returns a function that cancels the call.
 */
export const runAfterFirstScreen = (act: () => void, longestWait?: number) => {
  let isWanted = true
  let end = () => {
    isWanted = false
  }
  const begin = () => {
    if (isWanted) end = whenIdle(act, longestWait)
  }
  start.then(begin, begin)
  return () => end()
}
