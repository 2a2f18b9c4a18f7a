import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { getPreviousTouch, ignoreTouch } from './touches'

/** In ms. The longest time between the two presses of a double press. */
const DOUBLE_PRESS = 500

/** Whether this is the second press of a double press, and the first press has removed the element. */
const isForWhatHasGone = () => {
  const before = getPreviousTouch()
  return before?.thing?.isConnected === false && Date.now() - before.at < DOUBLE_PRESS
}

/**
 * Wrap a list in this if its elements disappear when they are pressed. Then a double press doesn't also press the next
 * element.
 */
export const DoublePressGuard = (props: ComponentProps<typeof View>) => (
  <View {...props} onStartShouldSetResponderCapture={() => isForWhatHasGone() && ignoreTouch()} />
)
