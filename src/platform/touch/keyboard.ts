import { Keyboard } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { platformName } from '@/platform/device/platform-name'

const [shown, hidden] =
  platformName() === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/** Android counts from its own buttons on, beneath which the application draws, too. */
const uncounted = platformName() === 'android' ? (initialWindowMetrics?.insets.bottom ?? 0) : 0

/** Calls the listener with the height of the on-screen keyboard, 0 when it goes; the returned function ends that. */
export const onKeyboardHeight = (listener: (height: number) => void) => {
  const subscriptions = [
    Keyboard.addListener(shown, ({ endCoordinates }) => listener(endCoordinates.height + uncounted)),
    Keyboard.addListener(hidden, () => listener(0)),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
