interface Gradient {
  colors: readonly string[]
  /** The position of each colour in the gradient, from 0 to 1. */
  locations?: readonly number[]
  /** The direction of the gradient, in degrees clockwise. 0 is upwards, 90 to the right. */
  angle: number
}

/** Returns the CSS of a gradient. */
export const createCssGradient = ({ colors, locations, angle }: Gradient) => {
  const stops = colors.map((color, index) => (locations ? `${color} ${(locations[index] ?? 1) * 100}%` : color))
  return `linear-gradient(${angle}deg, ${stops.join(', ')})`
}
