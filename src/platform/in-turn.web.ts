import type * as native from './in-turn'
import { whenDrawn } from './when-drawn'

const waiting = new Set<() => void>()

const next = () => {
  const [act] = waiting
  if (!act) return
  waiting.delete(act)
  if (waiting.size > 0) whenDrawn(next)
  act()
}

/** One thing for each frame: two of them would make the next one late on a slow phone. */
export const inTurn: typeof native.inTurn = (act) => {
  if (waiting.size === 0) whenDrawn(next)
  const turn = () => act()
  waiting.add(turn)
  return () => waiting.delete(turn)
}
