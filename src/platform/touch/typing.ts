import { Keyboard } from 'react-native'

/** Calls `callback` when the user isn't typing. This may be at once. Returns a function to cancel the call. */
export const whenNotTyping = (callback: () => void) => {
  if (!Keyboard.isVisible()) {
    callback()
    return () => {}
  }
  const hiding = Keyboard.addListener('keyboardDidHide', () => {
    hiding.remove()
    callback()
  })
  return () => hiding.remove()
}
