import { Dimensions } from 'react-native'

/** The size of the window that the application fills. */
export const phoneFrame = () => {
  const { width, height } = Dimensions.get('window')
  return { width, height }
}

/** Where its upper left corner is in the window. */
export const phoneFrameOffset = () => ({ x: 0, y: 0 })
