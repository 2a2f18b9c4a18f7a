import { useEffect, useRef } from 'react'

/** How long a first tap waits for a second one. */
const PATIENCE = 250

interface Taps {
  onTap?: () => void
  onDoubleTap?: () => void
}

/** Tells one tap from two. Where nothing happens at two, one counts at once. */
export const useDoubleTap = ({ onTap, onDoubleTap }: Taps) => {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(waiting.current), [])

  return () => {
    if (!onDoubleTap) return onTap?.()
    const isSecond = waiting.current !== undefined
    clearTimeout(waiting.current)
    waiting.current = undefined
    if (isSecond) return onDoubleTap()
    waiting.current = setTimeout(() => {
      waiting.current = undefined
      onTap?.()
    }, PATIENCE)
  }
}
