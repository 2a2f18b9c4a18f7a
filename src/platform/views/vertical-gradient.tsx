import { LinearGradient } from 'expo-linear-gradient'
import type { StyleProp, ViewStyle } from 'react-native'

interface FadingProps {
  /** The colours from top to bottom. */
  colors: readonly [string, string, ...string[]]
  /** The position of each colour, from 0 to 1. By default, the colours are evenly distributed. */
  locations?: readonly [number, number, ...number[]]
  style: StyleProp<ViewStyle>
}

/** A background whose colour changes from top to bottom. */
export const VerticalGradient = (props: FadingProps) => <LinearGradient {...props} />
