/**
 * The width and height of a totem's drawing. The functions below change the numbers in the text of a path. So paths may
 * contain only absolute commands and pairs such as "10,20".
 */
export const CANVAS_SIZE = 400

const round = (value: number) => Math.round(value * 10) / 10

const mapPoints = (path: string, move: (x: number, y: number) => [number, number]) =>
  path.replace(/(-?[\d.]+),(-?[\d.]+)/g, (_, x, y) => move(Number(x), Number(y)).map(round).join(','))

export const mirrorPath = (path: string) => mapPoints(path, (x, y) => [CANVAS_SIZE - x, y])

export const rotatePath = (path: string, degrees: number, [cx, cy]: [number, number]) => {
  const angle = (degrees * Math.PI) / 180
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)]
  return mapPoints(path, (x, y) => [cx + (x - cx) * cos - (y - cy) * sin, cy + (x - cx) * sin + (y - cy) * cos])
}

export const movePath = (path: string, [dx, dy]: [number, number], scale = 1) =>
  mapPoints(path, (x, y) => [x * scale + dx, y * scale + dy])

export const getOvalPath = (cx: number, cy: number, rx: number, ry = rx, tilt = 0) => {
  const [kx, ky] = [rx * 0.5523, ry * 0.5523]
  const path =
    `M${cx - rx},${cy} C${cx - rx},${cy - ky} ${cx - kx},${cy - ry} ${cx},${cy - ry} ` +
    `C${cx + kx},${cy - ry} ${cx + rx},${cy - ky} ${cx + rx},${cy} ` +
    `C${cx + rx},${cy + ky} ${cx + kx},${cy + ry} ${cx},${cy + ry} ` +
    `C${cx - kx},${cy + ry} ${cx - rx},${cy + ky} ${cx - rx},${cy}Z`
  return rotatePath(path, tilt, [cx, cy])
}

/** Returns the path of an oval with soft round bumps at its edge. Used for fur and clouds, for example. */
export const getFluffyPath = (
  cx: number,
  cy: number,
  rx: number,
  ry: number,
  tufts: number,
  depth = 0.12,
  phase = 0,
) => {
  const point = (step: number, reach: number) => {
    const angle = ((step + phase) / tufts) * 2 * Math.PI
    return `${round(cx + Math.cos(angle) * rx * reach)},${round(cy + Math.sin(angle) * ry * reach)}`
  }
  const arcs = Array.from({ length: tufts }, (_, i) => `Q${point(i + 0.5, 1 + depth * 2)} ${point(i + 1, 1)}`)
  return `M${point(0, 1)} ${arcs.join(' ')}Z`
}

export const getStarPath = (cx: number, cy: number, radius: number, points = 5, waist = 0.48) => {
  const corners = Array.from({ length: points * 2 }, (_, i) => {
    const angle = (i / points) * Math.PI - Math.PI / 2
    const reach = i % 2 ? radius * waist : radius
    return `${round(cx + Math.cos(angle) * reach)},${round(cy + Math.sin(angle) * reach)}`
  })
  return `M${corners.join(' L')}Z`
}

export const getHeartPath = (cx: number, cy: number, size: number) =>
  movePath(
    'M0,0.9 C-0.5,0.5 -1,0.15 -1,-0.32 C-1,-0.7 -0.74,-0.92 -0.46,-0.92 C-0.24,-0.92 -0.08,-0.8 0,-0.6 C0.08,-0.8 0.24,-0.92 0.46,-0.92 C0.74,-0.92 1,-0.7 1,-0.32 C1,0.15 0.5,0.5 0,0.9Z',
    [cx, cy],
    size,
  )
