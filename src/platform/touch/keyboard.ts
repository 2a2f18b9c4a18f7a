import { Keyboard } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { platformName } from '@/platform/device/platform-name'

const [shown, hidden] =
  platformName() === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/** Android counts from its own buttons on; an iPhone's keyboard lies over the home indicator. */
const counted = platformName() === 'ios' ? (initialWindowMetrics?.insets.bottom ?? 0) : 0

/**
 * Calls the listener with what the on-screen keyboard covers above the room that is left for the system's bars, and with
 * 0 when it goes; the returned function ends that.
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
