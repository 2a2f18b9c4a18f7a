/**
 * Returns the start and end point of a gradient, with coordinates from 0 to 1. At 0 degrees, the gradient runs upwards.
 * At 90 degrees, it runs to the right.
 */
export const getGradientPoints = (angle: number) => {
  const radians = (angle * Math.PI) / 180
  const [x, y] = [Math.sin(radians) / 2, -Math.cos(radians) / 2]
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } }
}
