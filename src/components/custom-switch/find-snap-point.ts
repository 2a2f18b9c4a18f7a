/** Seconds for which something let go would go on at its speed. */
const CARRY = 0.2

/** The point that something let go here comes to rest at, with a speed in points a second. */
export const findSnapPoint = (place: number, velocity: number, points: readonly [number, ...number[]]) => {
  'worklet'
  const goal = place + velocity * CARRY
  return points.reduce((nearest, point) => (Math.abs(point - goal) < Math.abs(nearest - goal) ? point : nearest))
}
