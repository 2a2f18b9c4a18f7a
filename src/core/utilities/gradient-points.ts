/** Where a gradient of this direction begins and ends, in a box from 0 to 1. 0 runs upwards, 90 degrees to the right. */
export const getGradientPoints = (angle: number) => {
  const radians = (angle * Math.PI) / 180
  const [x, y] = [Math.sin(radians) / 2, -Math.cos(radians) / 2]
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } }
}
