import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { getGradientPoints } from '@/core/utilities/gradient-points'
import { violetToBlueColors } from './violet-to-blue'

interface GradientBackgroundProps {
  colors?: readonly [string, string, ...string[]]
  /** The position of each colour in the gradient, from 0 to 1. */
  locations?: readonly [number, number, ...number[]]
  /** The direction of the gradient, in degrees clockwise. 0 is upwards, 90 to the right. */
  angle?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A view with a gradient as its background, by default from violet to blue. */
export const GradientBackground = ({
  colors = violetToBlueColors,
  locations = [0.15, 0.8],
  angle = 98,
  style,
  children,
}: GradientBackgroundProps) => (
  <LinearGradient colors={colors} locations={locations} {...getGradientPoints(angle)} style={style}>
    {children}
  </LinearGradient>
)
