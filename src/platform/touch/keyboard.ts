import { Keyboard } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { platformName } from '@/platform/device/platform-name'

const [shown, hidden] =
  platformName() === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/**
 * In points. The height of the bar at the bottom of an iPhone's screen. It has to be subtracted from the keyboard's
 * height.
 */
const counted = platformName() === 'ios' ? (initialWindowMetrics?.insets.bottom ?? 0) : 0

/**
 * Calls the listener with the height of the on-screen keyboard when it opens, and with 0 when it closes. Returns a
 * function to unsubscribe.
 */
export const onKeyboardHeight = (listener: (height: number) => void) => {
  const subscriptions = [
    Keyboard.addListener(shown, ({ endCoordinates }) => listener(Math.max(0, endCoordinates.height - counted))),
    Keyboard.addListener(hidden, () => listener(0)),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
