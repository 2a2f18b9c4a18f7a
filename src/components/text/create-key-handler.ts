import type { KeyDownEvent } from 'react-native'

/**
 * Browsers press buttons by key, but neither a tick box (by the space bar) nor a link (by Enter) that somebody drew, and
 * they don't close what stands over a screen (by Escape).
 */
export const createKeyHandler = (key: ' ' | 'Enter' | 'Escape', press: () => void) => (event: KeyDownEvent) => {
  if (event.nativeEvent.key !== key) return
  event.preventDefault() // the space bar scrolls the page, too
  press()
}
