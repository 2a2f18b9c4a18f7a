import { whenIdle } from '@/platform/timing/when-idle'

/** Whoever has a slow network gets the rest of the application all the same. */
const LONGEST_START = 5000

let start: Promise<unknown> = Promise.resolve()

/** The first screen has the processor and the connection to itself until it stands, also while it waits for an answer. */
export const setFirstScreenPromise = (firstScreen: Promise<unknown>) => {
  start = Promise.race([firstScreen, new Promise((end) => setTimeout(end, LONGEST_START))])
}

/** Waits for idle time after the first screen stands. The returned function ends that. */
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
