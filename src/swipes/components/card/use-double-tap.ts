import { useRef } from 'react'
import type { PressEvent } from '@/platform/views/plain-views'

/** In ms. The maximum time between the two taps of a double tap. */
const LONGEST_PAUSE = 300
/** In points. The maximum distance between the two taps of a double tap. */
const LONGEST_WAY = 40

/** Returns an `onPress` handler that recognizes a double tap. */
export const useDoubleTap = (onDoublePress: () => void) => {
  const last = useRef({ at: 0, x: 0, y: 0 })

  return ({ nativeEvent: { pageX: x, pageY: y } }: PressEvent) => {
    const before = last.current
    const isSecond = Date.now() - before.at < LONGEST_PAUSE && Math.hypot(x - before.x, y - before.y) < LONGEST_WAY
    last.current = { at: isSecond ? 0 : Date.now(), x, y }
    if (isSecond) onDoublePress()
  }
}
