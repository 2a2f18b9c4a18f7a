import { Dimensions } from 'react-native'

/** The size of the window that the application fills. */
export const getApplicationSize = () => {
  const { width, height } = Dimensions.get('window')
  return { width, height }
}

/** Calls the listener with that width at once, and with each other one; the returned function ends that. */
export const onApplicationWidthChange = (listener: (width: number) => void) => {
  const tell = () => listener(getApplicationSize().width)
  tell()
  const following = Dimensions.addEventListener('change', tell)
  return () => following.remove()
}

/** Where its upper left corner is in the window. */
export const getApplicationOffset = () => ({ x: 0, y: 0 })
