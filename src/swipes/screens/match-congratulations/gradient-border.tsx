import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg'
import { getGradientPoints } from '@/core/utilities/gradient-points'
import { styleVariables } from '@/resources/theme'

export const gradientColor = styleVariables.$superlikesGradientColor

interface GradientBorderProps {
  width: number
  height: number
  borderWidth?: number
  borderRadius?: number
  /** The direction of the gradient, in degrees. 180 is from top to bottom. */
  angle?: number
  gradientColors?: readonly string[]
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

export const GradientBorder = ({
  width,
  height,
  borderWidth = 2,
  borderRadius = 0,
  angle = 300,
  gradientColors = gradientColor,
  style,
  children,
}: GradientBorderProps) => {
  const { start, end } = getGradientPoints(angle)

  return (
    <View style={[styles.box, { height, width }, style]}>
      <Svg width={width} height={height} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id="ring" x1={start.x} y1={start.y} x2={end.x} y2={end.y}>
            {gradientColors.map((color, place) => (
              <Stop key={color} offset={place / (gradientColors.length - 1)} stopColor={color} />
            ))}
          </LinearGradient>
        </Defs>
        <Rect
          x={borderWidth / 2}
          y={borderWidth / 2}
          width={width - borderWidth}
          height={height - borderWidth}
          rx={borderRadius - borderWidth / 2}
          fill="none"
          stroke="url(#ring)"
          strokeWidth={borderWidth}
        />
      </Svg>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } })
