import { startTransition, useEffect, useState } from 'react'
import type * as native from './use-delayed-value'

const LOOK = 16 // ms until it looks again whether something moves
const PAUSE = 100 // ms without a movement, for browsers that don't tell its end
const LONGEST_WAIT = 600 // for who never stops

let movedAt = Number.NEGATIVE_INFINITY
const move = () => {
  movedAt = performance.now()
}
const rest = () => {
  movedAt = Number.NEGATIVE_INFINITY
}
globalThis.addEventListener?.('scroll', move, { capture: true, passive: true })
globalThis.addEventListener?.('scrollend', rest, { capture: true, passive: true })

const whenAtRest = (act: () => void) => {
  const since = performance.now()
  const look = () => {
    const now = performance.now()
    if (now - movedAt > PAUSE || now - since > LONGEST_WAIT) act()
    else timer = setTimeout(look, LOOK)
  }
  let timer = setTimeout(look)
  return () => clearTimeout(timer)
}

/** What is drawn while cards move takes a slow browser several frames. */
export const useDelayedValue: typeof native.useDelayedValue = (value, initial = value) => {
  const [late, setLate] = useState(initial)

  useEffect(() => {
    if (!Object.is(late, value)) return whenAtRest(() => startTransition(() => setLate(() => value)))
  }, [late, value])

  return late
}
