import { Keyboard } from 'react-native'

/** Calls back as soon as nobody is writing, which may be at once; the returned function ends the wait. */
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
