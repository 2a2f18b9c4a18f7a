import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { getGradientPoints } from '@/core/utilities/gradient-points'
import { violetToBlueColors } from './violet-to-blue'

interface GradientBackgroundProps {
  colors?: readonly [string, string, ...string[]]
  /** Where each colour is reached, from 0 to 1. */
  locations?: readonly [number, number, ...number[]]
  /** In degrees, clockwise from upwards. */
  angle?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A box filled with a gradient: from violet to blue unless told. */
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
