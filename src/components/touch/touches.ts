import type { GestureResponderEvent } from 'react-native'
import { suppressClick } from '@/platform/touch/suppress-click'

export const FINGERTIP_WIDTH = 40

/** Until somebody can have read what has come beneath it, in ms. */
export const READING_TIME_BEFORE_PRESS = 1000

interface Touch {
  x: number
  y: number
  at: number
  /** What lay there. */
  thing?: { readonly isConnected: boolean }
}

let last: Touch = { x: 0, y: 0, at: 0 }
let before: Touch | undefined

export const getTouchPosition = () => ({ x: last.x, y: last.y })

/** The touch before this one, if the finger is where it was then: what has come there since may not be meant. */
export const getPreviousTouch = () => before

/** Keeps a touch from whatever lies there, as if it hadn't been. For `onStartShouldSetResponderCapture`. */
export const ignoreTouch = () => {
  if (before) last = before
  suppressClick()
  return true
}

/** For the view around everything. It leaves each touch to what lies there. */
export const rememberTouch = ({ nativeEvent, target }: GestureResponderEvent) => {
  const { pageX: x, pageY: y } = nativeEvent
  before = Math.hypot(x - last.x, y - last.y) < FINGERTIP_WIDTH / 2 ? last : undefined
  last = { x, y, at: Date.now(), thing: typeof target === 'object' ? target : undefined }
  return false
}
