import type { KeyDownEvent } from 'react-native'

/** Browsers press buttons with the space bar by themselves, but not a tick box that somebody drew. */
export const onSpaceKey = (press: () => void) => (event: KeyDownEvent) => {
  if (event.nativeEvent.key !== ' ') return
  event.preventDefault() // it scrolls the page, too
  press()
}
