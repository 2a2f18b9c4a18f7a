import { View } from 'react-native'
import { createCssGradient } from './browser/css-gradient'
import type * as native from './gradient-background'
import { violetToBlueColors } from './violet-to-blue'

export const GradientBackground: typeof native.GradientBackground = ({
  colors = violetToBlueColors,
  locations = [0.15, 0.8],
  angle = 98,
  style,
  children,
}) => {
  const fill: object = { backgroundImage: createCssGradient({ colors, locations, angle }) }
  return <View style={[fill, style]}>{children}</View>
}
