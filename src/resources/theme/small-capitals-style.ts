import type { TextStyle } from 'react-native'

/**
 * The style of titles and labels in capital letters. `fontSize` is the size in the design. The letters have 75 % of
 * this size.
 */
export const smallCapitalsStyle = (fontSize: number): TextStyle => ({
  fontSize: fontSize * 0.75,
  textTransform: 'uppercase',
})
