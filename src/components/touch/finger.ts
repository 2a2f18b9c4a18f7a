import type { GestureResponderEvent } from 'react-native'
import { swallowPress } from '@/platform/touch/swallow-press'

export const FINGER = 40

/** Until somebody can have read what has come beneath it, in ms. */
export const READING = 1000

interface Touch {
  x: number
  y: number
  at: number
  /** What lay there. */
  thing?: { readonly isConnected: boolean }
}

let last: Touch = { x: 0, y: 0, at: 0 }
let before: Touch | undefined

export const placeOfFinger = () => ({ x: last.x, y: last.y })

/** The touch before this one, if the finger is where it was then: what has come there since may not be meant. */
export const touchBefore = () => before

/** Keeps a touch from whatever lies there, as if it hadn't been. For `onStartShouldSetResponderCapture`. */
export const takeTouch = () => {
  if (before) last = before
  swallowPress()
  return true
}

/** For the view around everything. It leaves each touch to what lies there. */
export const followFinger = ({ nativeEvent, target }: GestureResponderEvent) => {
  const { pageX: x, pageY: y } = nativeEvent
  before = Math.hypot(x - last.x, y - last.y) < FINGER / 2 ? last : undefined
  last = { x, y, at: Date.now(), thing: typeof target === 'object' ? target : undefined }
  return false
}
