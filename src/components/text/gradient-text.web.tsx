import { createCssGradient } from '../gradient-background/browser/css-gradient'
import type * as native from './gradient-text'
import { Text } from './text'

export const GradientText: typeof native.GradientText = ({ colors, locations, angle = 90, style, ...props }) => {
  const fill: object = {
    backgroundClip: 'text',
    backgroundImage: createCssGradient({ colors, locations, angle }),
    color: 'transparent',
  }
  return <Text {...props} style={[style, fill]} />
}
