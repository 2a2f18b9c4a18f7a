import { Dimensions } from 'react-native'

/** The size of the application. On phones, this is the size of its window. */
export const getApplicationSize = () => {
  const { width, height } = Dimensions.get('window')
  return { width, height }
}

/**
 * On phones, calls the listener with the window's width, at once and after each change. Returns a function to
 * unsubscribe.
 */
export const onApplicationWidthChange = (listener: (width: number) => void) => {
  const tell = () => listener(getApplicationSize().width)
  tell()
  const following = Dimensions.addEventListener('change', tell)
  return () => following.remove()
}

/** The position of the application's upper left corner in the window. */
export const getApplicationOffset = () => ({ x: 0, y: 0 })
