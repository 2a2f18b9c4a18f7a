import type * as native from './gradient-text'
import { Text } from './text'

export const GradientText: typeof native.GradientText = ({ colors, locations, angle = 90, style, ...props }) => {
  const stops = colors.map((color, index) => (locations ? `${color} ${(locations[index] ?? 1) * 100}%` : color))
  const fill: object = {
    backgroundClip: 'text',
    backgroundImage: `linear-gradient(${angle}deg, ${stops.join(', ')})`,
    color: 'transparent',
  }
  return <Text {...props} style={[style, fill]} />
}
