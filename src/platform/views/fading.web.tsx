import type * as native from './fading'
import { PlainView } from './plain-views'

/** The library's view measures itself first, which takes a frame from a feed that moves. */
export const Fading: typeof native.Fading = ({ colors, locations, style }) => {
  const stops = colors.map((color, place) => (locations ? `${color} ${100 * (locations[place] ?? 1)}%` : color))
  return <PlainView style={[style, { backgroundImage: `linear-gradient(${stops.join()})` }]} />
}
