import { View } from 'react-native'
import { cssGradient } from './browser/css-gradient'
import type * as native from './gradient-background'
import { violetToBlue } from './violet-to-blue'

export const GradientBackground: typeof native.GradientBackground = ({
  colors = violetToBlue,
  locations = [0.15, 0.8],
  angle = 98,
  style,
  children,
}) => {
  const fill: object = { backgroundImage: cssGradient({ colors, locations, angle }) }
  return <View style={[fill, style]}>{children}</View>
}
