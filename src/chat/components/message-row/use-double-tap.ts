import { useEffect, useRef } from 'react'

/** In ms. How long to wait for the second tap of a double tap. */
const PATIENCE = 250

interface Taps {
  onTap?: () => void
  onDoubleTap?: () => void
}

/** Distinguishes single from double taps. Without `onDoubleTap`, a single tap takes effect at once. */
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
