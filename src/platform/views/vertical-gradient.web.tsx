import { PlainView } from './plain-views'
import type * as native from './vertical-gradient'

/** Uses a CSS gradient. The library's component measures itself first, which takes an additional frame. */
export const VerticalGradient: typeof native.VerticalGradient = ({ colors, locations, style }) => {
  const stops = colors.map((color, place) => (locations ? `${color} ${100 * (locations[place] ?? 1)}%` : color))
  return <PlainView style={[style, { backgroundImage: `linear-gradient(${stops.join()})` }]} />
}
