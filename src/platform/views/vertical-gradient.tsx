import { LinearGradient } from 'expo-linear-gradient'
import type { StyleProp, ViewStyle } from 'react-native'

interface FadingProps {
  /** From the top down. */
  colors: readonly [string, string, ...string[]]
  /** Where each of them stands, from 0 to 1; evenly unless told. */
  locations?: readonly [number, number, ...number[]]
  style: StyleProp<ViewStyle>
}

/** A ground that changes its colour from top to bottom. */
export const VerticalGradient = (props: FadingProps) => <LinearGradient {...props} />
