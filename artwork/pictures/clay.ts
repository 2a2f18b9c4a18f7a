import type { Painter } from '../creatures/painter'
import { heart as heartPath, mirror, oval, place, star as starOutline, turn } from '../creatures/shapes'

/** Light, full and shaded colour of each toy. */
const toys = {
  pink: ['#ff8fcb', '#fe0d9a', '#a8007e'],
  violet: ['#bd92ff', '#7d33f5', '#4a12b8'],
  blue: ['#93b8ff', '#4f6bff', '#2430c0'],
  mint: ['#a4ffec', '#1fe3b8', '#0a8fae'],
  green: ['#7cf598', '#1cc65c', '#06795a'],
  yellow: ['#fff693', '#ffc72c', '#f07a10'],
  orange: ['#ffc878', '#fe8210', '#d63c14'],
  white: ['#ffffff', '#efe8ff', '#a98be0'],
} as const

export type Toy = keyof typeof toys

/** Where a shape stands: its centre and half its width. Shapes are drawn around 0,0 and 200 units wide. */
export interface Spot {
  x: number
  y: number
  size: number
  tilt?: number
}

const CANVAS = 400
export const put = (path: string, { x, y, size, tilt = 0 }: Spot) =>
  turn(path, tilt, [0, 0]).replace(
    /(-?[\d.]+),(-?[\d.]+)/g,
    (_, px, py) => `${(x + (Number(px) * size) / 100).toFixed(2)},${(y + (Number(py) * size) / 100).toFixed(2)}`,
  )
const backwards = (path: string) => place(mirror(path), [-CANVAS, 0])

/** Soft as a toy: light falls from the upper left, as on the creatures, and the shade keeps the toy's own colour. */
export const mould = (painter: Painter, path: string, colour: Toy, spot: Spot, depth = 0.3) => {
  const [light, full, shade] = toys[colour]
  const shape = put(path, spot)
  const reach = spot.size * depth
  const soft = painter.blur(reach * 0.42)
  const rim = (tone: string, opacity: number, width: number, shift: number) =>
    `<path d="${shape}" transform="translate(${shift * 0.55} ${shift})" fill="none" stroke="${tone}" stroke-opacity="${opacity}" stroke-width="${width}" filter="${soft}"/>`
  return [
    `<path d="${shape}" fill="${painter.verticalGradient([light, full], spot.y - spot.size, spot.y + spot.size * 0.7)}"/>`,
    `<g clip-path="${painter.clip(shape)}">`,
    rim(shade, 0.6, reach * 1.5, -reach * 0.95),
    rim('#ffffff', 0.5, reach * 0.8, reach * 0.42),
    '</g>',
  ].join('')
}

/** Adds soft corners to an outline of "x,y" points. */
const rounded = (outline: string, radius: number) => {
  const points = outline.split(' ').map((point) => point.split(',').map(Number))
  const toward = ([ax = 0, ay = 0]: number[], [bx = 0, by = 0]: number[] = []) => {
    const length = Math.hypot(bx - ax, by - ay)
    const reach = Math.min(radius, length / 2) / length
    return `${(ax + (bx - ax) * reach).toFixed(2)},${(ay + (by - ay) * reach).toFixed(2)}`
  }
  const corners = points.map((point, i) => {
    const [before, after] = [points.at(i - 1), points[(i + 1) % points.length]]
    return `${toward(point, before)} Q${point} ${toward(point, after)}`
  })
  return `M${corners.join(' L')}Z`
}

const glint = ({ x, y, size }: Spot, dx: number, dy: number) =>
  `<path d="${oval(x + size * dx, y + size * dy, size * 0.17, size * 0.09, -35)}" fill="#fff" fill-opacity="0.85"/>`

export const ball = (painter: Painter, colour: Toy, spot: Spot) => {
  const [light, full, shade] = toys[colour]
  const fill = painter.define(
    (id) =>
      `<radialGradient id="${id}" cx="0.36" cy="0.3" r="0.78"><stop offset="0" stop-color="${light}"/><stop offset="0.55" stop-color="${full}"/><stop offset="1" stop-color="${shade}"/></radialGradient>`,
  )
  return `<circle cx="${spot.x}" cy="${spot.y}" r="${spot.size}" fill="${fill}"/>${glint(spot, -0.42, -0.52)}`
}

export const heart = (painter: Painter, colour: Toy, spot: Spot) =>
  mould(painter, heartPath(0, 2, 100), colour, spot) + glint(spot, -0.52, -0.5)

export const ring = (painter: Painter, colour: Toy, spot: Spot, { flat = 88, thick = 36 } = {}) => {
  const hole = backwards(oval(0, 0, 100 - thick, flat - thick * 0.94))
  return mould(painter, `${oval(0, 0, 100, flat)} ${hole}`, colour, spot, thick / 200)
}

const crossPath = turn(
  rounded('31,-112 31,-31 112,-31 112,31 31,31 31,112 -31,112 -31,31 -112,31 -112,-31 -31,-31 -31,-112', 30),
  45,
  [0, 0],
)
export const cross = (painter: Painter, colour: Toy, spot: Spot) => mould(painter, crossPath, colour, spot, 0.2)

/** Fits between two of its kind that stand on their heads. */
const wedgePath = rounded('-84,-100 84,-100 48,100 -48,100', 22)
export const wedge = (painter: Painter, colour: Toy, spot: Spot) => mould(painter, wedgePath, colour, spot, 0.2)

const starPath = rounded(starOutline(0, 4, 106, 5, 0.55).replace(/[MLZ]/g, ''), 22)
export const star = (painter: Painter, colour: Toy, spot: Spot) => mould(painter, starPath, colour, spot, 0.24)

export const sparkle = (colour: string, { x, y, size }: Spot) =>
  `<path d="${place('M0,-100 C12,-25 25,-12 100,0 C25,12 12,25 0,100 C-12,25 -25,12 -100,0 C-25,-12 -12,-25 0,-100Z', [x, y], size / 100)}" fill="${colour}"/>`

const edge = rounded('0,-100 88,-50 88,50 0,100 -88,50 -88,-50', 22)
const top = rounded('0,-96 84,-50 0,-4 -84,-50', 14)
const side = rounded('2,0 88,-50 88,50 2,100', 8)
export const hexagon = (painter: Painter, colour: Toy, spot: Spot) => mould(painter, edge, colour, spot, 0.2)
export const cube = (painter: Painter, colour: Toy, spot: Spot) =>
  [
    mould(painter, edge, colour, spot, 0.14),
    `<g clip-path="${painter.clip(put(edge, spot))}">`,
    `<path d="${put(side, spot)}" fill="#35106e" fill-opacity="0.2"/>`,
    `<path d="${put(top, spot)}" fill="#fff" fill-opacity="0.42"/></g>`,
  ].join('')

export const cylinder = (painter: Painter, colour: Toy, spot: Spot) => {
  const body = 'M-62,-62 C-62,-84 62,-84 62,-62 L62,66 C62,98 -62,98 -62,66Z'
  const lid = put(oval(0, -62, 62, 24), spot)
  const well = put(oval(0, -60, 36, 12), spot)
  return [
    mould(painter, body, colour, spot, 0.24),
    `<path d="${lid}" fill="${toys[colour][0]}"/><path d="${lid}" fill="#fff" fill-opacity="0.35"/>`,
    `<path d="${well}" fill="${toys[colour][1]}" fill-opacity="0.75"/>`,
  ].join('')
}

export const leaf = (painter: Painter, spot: Spot) => {
  const blade = 'M-86,78 C-105,-20 -45,-95 92,-92 C102,50 25,105 -62,72 L-82,98 C-92,106 -106,94 -98,84Z'
  const vein = put('M-62,60 C-30,15 5,-20 46,-48', spot)
  return `${mould(painter, blade, 'green', spot, 0.24)}<path d="${vein}" fill="none" stroke="#fff" stroke-opacity="0.75" stroke-width="${spot.size * 0.11}" stroke-linecap="round"/>`
}

export const coin = (painter: Painter, spot: Spot) => {
  const inner = { ...spot, size: spot.size * 0.74 }
  return [
    mould(painter, oval(0, 0, 100), 'orange', spot, 0.2),
    mould(painter, oval(0, 0, 100), 'yellow', inner, 0.16),
    `<path d="${put(heartPath(0, 6, 50), spot)}" fill="#fe8210"/>`,
    `<path d="${put(heartPath(0, 0, 47), spot)}" fill="#fffbe0"/>`,
  ].join('')
}

const bubblePath =
  'M-98,-12 C-98,-60 -56,-86 0,-86 C56,-86 98,-60 98,-12 C98,36 56,60 0,60 C-10,60 -20,59 -30,58 C-44,76 -64,90 -84,90 C-92,90 -94,82 -88,76 C-78,66 -72,52 -72,40 C-90,26 -98,8 -98,-12Z'
export const bubble = (painter: Painter, colour: Toy, spot: Spot) => mould(painter, bubblePath, colour, spot, 0.24)

export const dots = (colour: string, { x, y, size }: Spot) =>
  [-0.42, 0, 0.42]
    .map((dx) => `<circle cx="${x + dx * size}" cy="${y - size * 0.12}" r="${size * 0.125}" fill="${colour}"/>`)
    .join('')

/** A white border, as on a sticker, lets a shape stand on any ground. */
export const outline = (path: string, spot: Spot, width = 0.26) =>
  `<path d="${put(path, spot)}" fill="#fff" stroke="#fff" stroke-width="${spot.size * width}" stroke-linejoin="round"/>`

export const outlines = { heart: heartPath(0, 2, 100), star: starPath, bubble: bubblePath }
