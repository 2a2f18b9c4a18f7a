interface Gradient {
  colors: readonly string[]
  /** Where each colour is reached, from 0 to 1. */
  locations?: readonly number[]
  /** In degrees, clockwise from upwards. */
  angle: number
}

/** For browsers, which draw it without measuring anything. */
export const createCssGradient = ({ colors, locations, angle }: Gradient) => {
  const stops = colors.map((color, index) => (locations ? `${color} ${(locations[index] ?? 1) * 100}%` : color))
  return `linear-gradient(${angle}deg, ${stops.join(', ')})`
}
