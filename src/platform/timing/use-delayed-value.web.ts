import { startTransition, useEffect, useState } from 'react'
import type * as native from './use-delayed-value'

/** In ms. The time between two checks whether something is scrolling. */
const LOOK = 16
/** In ms. After this time without a scroll event, scrolling counts as ended. Some browsers don't send `scrollend`. */
const PAUSE = 100
/** In ms. After this time, a change is rendered even if the user is still scrolling. */
const LONGEST_WAIT = 600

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

/** Delays changes until scrolling has ended, because a slow browser needs several frames to render a change. */
export const useDelayedValue: typeof native.useDelayedValue = (value, initial = value) => {
  const [late, setLate] = useState(initial)

  useEffect(() => {
    if (!Object.is(late, value)) return whenAtRest(() => startTransition(() => setLate(() => value)))
  }, [late, value])

  return late
}
