import type { KeyDownEvent } from 'react-native'

/** Browsers press buttons by key, but neither a tick box (by the space bar) nor a link (by Enter) that somebody drew. */
export const onKey = (key: ' ' | 'Enter', press: () => void) => (event: KeyDownEvent) => {
  if (event.nativeEvent.key !== key) return
  event.preventDefault() // the space bar scrolls the page, too
  press()
}
