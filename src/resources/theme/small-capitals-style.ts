import type { TextStyle } from 'react-native'

/**
 * The voice of the quiz and of everything before sign-in, for a text designed at this size. The font has no small
 * capitals, so they are its usual ones, smaller.
 */
export const smallCapitalsStyle = (fontSize: number): TextStyle => ({
  fontSize: fontSize * 0.75,
  textTransform: 'uppercase',
})
