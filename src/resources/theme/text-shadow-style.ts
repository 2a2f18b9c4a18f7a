import type { TextStyle } from 'react-native'
import { colors } from './colors'

/** The style of a dark shadow around light text, so that the text is readable on any picture. */
export const textShadowStyle = (radius: number): TextStyle => ({
  textShadowColor: colors.scrim,
  textShadowOffset: { height: 0, width: 0 },
  textShadowRadius: radius,
})
