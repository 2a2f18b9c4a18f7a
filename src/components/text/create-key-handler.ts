import type { KeyDownEvent } from 'react-native'

/**
 * Returns a handler that treats a key like a press. Browsers do this only for buttons, not for our checkboxes and
 * links.
 */
export const createKeyHandler = (key: ' ' | 'Enter' | 'Escape', press: () => void) => (event: KeyDownEvent) => {
  if (event.nativeEvent.key !== key) return
  event.preventDefault() // keeps the space bar from scrolling the page
  press()
}
