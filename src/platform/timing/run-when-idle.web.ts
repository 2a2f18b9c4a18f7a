import type * as native from './run-when-idle'
import { whenRendered } from './when-rendered'

/** In ms. The pause before each action. During the pause, a response to the previous action can arrive. */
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

/** Runs one action at a time. On a slow phone, several actions at once would delay the next frame. */
export const runWhenIdle: typeof native.runWhenIdle = (act) => {
  const turn = () => act()
  waiting.add(turn)
  if (!isRunning) runLater()
  isRunning = true
  return () => waiting.delete(turn)
}
