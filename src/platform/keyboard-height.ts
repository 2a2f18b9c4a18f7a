import { Keyboard } from 'react-native'
import { platformName } from './platform-name'

const [showing, hiding] =
  platformName() === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/** Tells the height of the on-screen keyboard whenever it comes or goes; the returned function ends that. */
export const onKeyboardHeight = (listener: (height: number) => void) => {
  const subscriptions = [
    Keyboard.addListener(showing, ({ endCoordinates }) => listener(endCoordinates.height)),
    Keyboard.addListener(hiding, () => listener(0)),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
