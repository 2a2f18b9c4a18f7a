import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { getPreviousTouch, ignoreTouch } from './touches'

/** As long as the two presses of a double press are apart, in ms. */
const DOUBLE_PRESS = 500

/** The second half of a double press on what has gone. */
const isForWhatHasGone = () => {
  const before = getPreviousTouch()
  return before?.thing?.isConnected === false && Date.now() - before.at < DOUBLE_PRESS
}

/** Around things that go when they are pressed: what moves up to their place doesn't get the rest of a double press. */
export const DoublePressGuard = (props: ComponentProps<typeof View>) => (
  <View {...props} onStartShouldSetResponderCapture={() => isForWhatHasGone() && ignoreTouch()} />
)
