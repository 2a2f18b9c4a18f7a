import type * as native from './run-when-idle'
import { whenRendered } from './when-rendered'

/** Before each of them, for the answer to the last one. */
const PAUSE = 50

const waiting = new Set<() => void>()
let isRunning = false

const runLater = () => setTimeout(whenRendered, PAUSE, next)

const next = () => {
  const [act] = waiting
  isRunning = act !== undefined
  if (!act) return
  waiting.delete(act)
  runLater()
  act()
}

/** One thing at a time, each between two frames: more would make the next frame late on a slow phone. */
export const runWhenIdle: typeof native.runWhenIdle = (act) => {
  const turn = () => act()
  waiting.add(turn)
  if (!isRunning) runLater()
  isRunning = true
  return () => waiting.delete(turn)
}
