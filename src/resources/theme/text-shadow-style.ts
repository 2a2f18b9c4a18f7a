import type { TextStyle } from 'react-native'
import { colors } from './colors'

/** Around light words, so that they can be read on any picture. */
export const textShadowStyle = (radius: number): TextStyle => ({
  textShadowColor: colors.scrim,
  textShadowOffset: { height: 0, width: 0 },
  textShadowRadius: radius,
})
