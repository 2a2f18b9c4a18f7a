import MaskedView from '@react-native-masked-view/masked-view'
import { LinearGradient } from 'expo-linear-gradient'
import type { ComponentType, ReactElement, ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { getGradientPoints } from '@/core/utilities/gradient-points'
import { Text, type TextProps } from './text'

export interface GradientTextProps extends TextProps {
  colors: readonly [string, string, ...string[]]
  /** The position of each colour in the gradient, from 0 to 1. */
  locations?: readonly [number, number, ...number[]]
  /** The direction of the gradient, in degrees clockwise. 0 is upwards, 90 to the right. */
  angle?: number
}

// The types of `MaskedView` aren't compatible with this version of React.
const Mask = MaskedView as unknown as ComponentType<{ maskElement: ReactElement; children: ReactNode }>

/** Text that is filled with a gradient. */
export const GradientText = ({ colors, locations, angle = 90, style, ...props }: GradientTextProps) => (
  <Mask maskElement={<Text {...props} style={style} />}>
    <LinearGradient colors={colors} locations={locations} {...getGradientPoints(angle)}>
      <Text {...props} style={[style, styles.hidden]} />
    </LinearGradient>
  </Mask>
)

const styles = StyleSheet.create({
  hidden: { opacity: 0 }, // this invisible text gives the gradient its size
})
