import type { GestureResponderEvent } from 'react-native'
import { suppressClick } from '@/platform/touch/suppress-click'

/** The width of a fingertip, in points. */
export const FINGERTIP_WIDTH = 40

/** In ms. After new content has appeared beneath the finger, presses are ignored for this time. */
export const READING_TIME_BEFORE_PRESS = 1000

interface Touch {
  x: number
  y: number
  at: number
  /** The element that was touched. */
  thing?: { readonly isConnected: boolean }
}

let last: Touch = { x: 0, y: 0, at: 0 }
let before: Touch | undefined

export const getTouchPosition = () => ({ x: last.x, y: last.y })

/** Returns the previous touch, if it was at almost the same position. Otherwise undefined. */
export const getPreviousTouch = () => before

/** Blocks the current touch. Return the result from `onStartShouldSetResponderCapture`. */
export const ignoreTouch = () => {
  if (before) last = before
  suppressClick()
  return true
}

/** Stores each touch, without blocking it. Set this as `onStartShouldSetResponderCapture` of the root view. */
export const rememberTouch = ({ nativeEvent, target }: GestureResponderEvent) => {
  const { pageX: x, pageY: y } = nativeEvent
  before = Math.hypot(x - last.x, y - last.y) < FINGERTIP_WIDTH / 2 ? last : undefined
  last = { x, y, at: Date.now(), thing: typeof target === 'object' ? target : undefined }
  return false
}
