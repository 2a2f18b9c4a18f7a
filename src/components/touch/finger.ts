import type { GestureResponderEvent } from 'react-native'
import { swallowPress } from '@/platform/touch/swallow-press'

export const FINGER = 40
/** As long as the two presses of a double press are apart, in ms. */
const DOUBLE_PRESS = 500

interface Touch {
  x: number
  y: number
  at: number
  /** What lay there, as long as the same screen is in front, with the same layers over it. */
  thing?: { readonly isConnected: boolean }
}

let last: Touch = { x: 0, y: 0, at: 0 }
let isAgain = false

export const placeOfFinger = () => ({ x: last.x, y: last.y })

/** Whether the finger presses where it was before: what has come there since may not have been meant. */
export const pressesAgain = () => isAgain

/** Something else has come to the front. There the next press can be meant at once, such as one on another "Next". */
export const forgetThing = () => {
  last.thing = undefined
}

/** Keeps a touch from whatever lies there. For `onStartShouldSetResponderCapture`. */
export const takeTouch = () => {
  swallowPress()
  return true
}

/**
 * For the view around everything. When what was pressed has gone, as a row that leaves its list, the second half of a
 * double press isn't for what has moved up to its place.
 */
export const followFinger = ({ nativeEvent, target }: GestureResponderEvent) => {
  const { pageX: x, pageY: y } = nativeEvent
  const at = Date.now()
  isAgain = Math.hypot(x - last.x, y - last.y) < FINGER / 2
  if (isAgain && at - last.at < DOUBLE_PRESS && last.thing?.isConnected === false) return takeTouch()
  last = { x, y, at, thing: typeof target === 'object' ? target : undefined }
  return false
}
