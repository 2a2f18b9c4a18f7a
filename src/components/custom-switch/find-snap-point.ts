/** In seconds. `findSnapPoint` calculates where a released element would be after this time. */
const CARRY = 0.2

/** Returns the snap point at which a released element stops. `velocity` is in points per second. */
export const findSnapPoint = (place: number, velocity: number, points: readonly [number, ...number[]]) => {
  'worklet'
  const goal = place + velocity * CARRY
  return points.reduce((nearest, point) => (Math.abs(point - goal) < Math.abs(nearest - goal) ? point : nearest))
}
