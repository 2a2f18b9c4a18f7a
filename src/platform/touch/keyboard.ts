import { Keyboard } from 'react-native'
import { platformName } from '@/platform/device/platform-name'

const [shown, hidden] =
  platformName() === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/** Calls the listener with the height of the on-screen keyboard, 0 when it goes; the returned function ends that. */
export const onKeyboardHeight = (listener: (height: number) => void) => {
  const subscriptions = [
    Keyboard.addListener(shown, ({ endCoordinates }) => listener(endCoordinates.height)),
    Keyboard.addListener(hidden, () => listener(0)),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
