import type * as native from './when-at-rest'
import { whenDrawn } from './when-drawn'

const PAUSE = 100 // ms without a movement, for browsers that don't tell its end
const LONGEST_WAIT = 1500 // for who never stops

interface Step {
  act: () => void
  since: number
}

const steps = new Set<Step>()
let movedAt = Number.NEGATIVE_INFINITY
let isRunning = false

/** One step for each frame: on a slow phone two of them would make the next one late. */
const run = () => {
  const [next] = steps
  isRunning = next !== undefined
  if (!next) return
  const now = performance.now()
  if (now - movedAt < PAUSE && now - next.since < LONGEST_WAIT) return void setTimeout(run, PAUSE / 4)
  steps.delete(next)
  whenDrawn(run)
  next.act()
}

const rest = () => {
  movedAt = Number.NEGATIVE_INFINITY
}
const move = () => {
  movedAt = performance.now()
}
globalThis.addEventListener?.('scroll', move, { capture: true, passive: true })
globalThis.addEventListener?.('scrollend', rest, { capture: true, passive: true })

export const whenAtRest: typeof native.whenAtRest = (act) => {
  const step = { act, since: performance.now() }
  steps.add(step)
  if (!isRunning) {
    isRunning = true
    whenDrawn(run)
  }
  return () => steps.delete(step)
}
