/*
 * Draws small toy-like shapes as SVG markup. Outlines are written around the origin, where 100
 * units stand for the `size` of a position, and `transformPath` turns, scales and moves them into
 * the picture. Most shapes then go through `drawShadedShape`, which adds the gradient and the
 * inner shadows, and some put details such as a highlight or a face on top. Outlines with round
 * corners are computed once, when the module loads. The painter supplies the gradients, clips and
 * blurs, so markup and painter must belong to the same picture.
 */
import type { Painter } from '../creatures/painter'
import {
  getOvalPath,
  getHeartPath as heartPath,
  mirrorPath,
  movePath,
  rotatePath,
  getStarPath as starOutline,
} from '../creatures/paths'

/** A light, a normal and a dark shade of each colour. */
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

/**
 * Follows the keys of `toys`, so a new row there is a valid colour at once. Each row needs its
 * three shades in the order light, normal, dark, because the drawing functions read them by
 * position.
 */
export type ShapeColour = keyof typeof toys

/** The centre of a shape, about half its width, and its tilt in degrees. */
export interface ShapePosition {
  x: number
  y: number
  /**
   * 100 path units become this length, so a path from -100 to 100 is twice `size` wide.
   */
  size: number
  /**
   * Without a value, the shape stays upright.
   */
  tilt?: number
}

/**
 * Moving a mirrored path left by this width brings it back around the origin, where the outlines
 * are centred.
 */
const CANVAS = 400
/**
 * Turns the path around the origin first, then scales and moves each point. With x 30, y 40 and
 * size 20, the point 50,-100 becomes 40.00,20.00. The pattern treats every pair joined by a comma
 * as a point, so paths may use commands such as M, L, C and Q, but not arcs, H or V: their radii,
 * flags or single numbers would come out wrong.
 */
export const transformPath = (path: string, { x, y, size, tilt = 0 }: ShapePosition) =>
  rotatePath(path, tilt, [0, 0]).replace(
    /(-?[\d.]+),(-?[\d.]+)/g,
    (_, px, py) => `${(x + (Number(px) * size) / 100).toFixed(2)},${(y + (Number(py) * size) / 100).toFixed(2)}`,
  )
/** Mirrors a path and reverses its direction. Inside another path, the mirrored path becomes a hole. */
const backwards = (path: string) => movePath(mirrorPath(path), [-CANVAS, 0])

/** Draws a path as a shape with soft shadows, like a piece of clay. */
export const drawShadedShape = (
  painter: Painter,
  path: string,
  colour: ShapeColour,
  spot: ShapePosition,
  depth = 0.3,
) => {
  const [light, full, shade] = toys[colour]
  // The path is turned before any colour is applied. Gradient and shadows therefore keep their
  // direction, and a tilted shape is still lit from above.
  const shape = transformPath(path, spot)
  // Shadow widths, shifts and blur all derive from this value, so the look stays the same at every
  // size. Size 100 and depth 0.3 give a reach of 30.
  const reach = spot.size * depth
  const soft = painter.blur(reach * 0.42)
  // Draws the outline again as a blurred stroke, moved by `shift`. A negative shift moves it up
  // and left, which leaves it visible along the lower right edge; a positive one leaves it along
  // the upper left edge.
  const rim = (tone: string, opacity: number, width: number, shift: number) =>
    `<path d="${shape}" transform="translate(${shift * 0.55} ${shift})" fill="none" stroke="${tone}" stroke-opacity="${opacity}" stroke-width="${width}" filter="${soft}"/>`
  // The clip sits on the group, not on the moved strokes, because it would otherwise move with
  // them. It cuts off whatever blurs past the outline. The gradient ends at 0.7 of the size below
  // the centre, so the lowest part has the plain normal shade.
  return [
    `<path d="${shape}" fill="${painter.verticalGradient([light, full], spot.y - spot.size, spot.y + spot.size * 0.7)}"/>`,
    `<g clip-path="${painter.clip(shape)}">`,
    rim(shade, 0.6, reach * 1.5, -reach * 0.95),
    rim('#ffffff', 0.5, reach * 0.8, reach * 0.42),
    '</g>',
  ].join('')
}

/** Returns a closed path with round corners. `outline` contains the corners, such as "31,-112 31,-31 112,-31". */
const rounded = (outline: string, radius: number) => {
  // Expects bare points with one space between them; a letter or an extra space would give NaN.
  const points = outline.split(' ').map((point) => point.split(',').map(Number))
  // Finds the point on the edge from a to b that is `radius` away from a, but at most half the
  // edge, so that two neighbouring curves can't overlap. Neighbouring corners must differ, because
  // a length of 0 gives NaN.
  const toward = ([ax = 0, ay = 0]: number[], [bx = 0, by = 0]: number[] = []) => {
    const length = Math.hypot(bx - ax, by - ay)
    const reach = Math.min(radius, length / 2) / length
    return `${(ax + (bx - ax) * reach).toFixed(2)},${(ay + (by - ay) * reach).toFixed(2)}`
  }
  // The first corner takes the last one as its neighbour, and the last takes the first. The corner
  // itself is the control point of the curve. For 31,-112 in the cross with radius 30, the curve
  // runs from 1,-112 to 31,-82.
  const corners = points.map((point, i) => {
    const [before, after] = [points.at(i - 1), points[(i + 1) % points.length]]
    return `${toward(point, before)} Q${point} ${toward(point, after)}`
  })
  return `M${corners.join(' L')}Z`
}

/**
 * `dx` and `dy` are fractions of the size. The tilt is ignored, so the highlight stays at the
 * upper left when the shape turns.
 */
const glint = ({ x, y, size }: ShapePosition, dx: number, dy: number) =>
  `<path d="${getOvalPath(x + size * dx, y + size * dy, size * 0.17, size * 0.09, -35)}" fill="#fff" fill-opacity="0.85"/>`

/**
 * Needs no clip or blur: a radial gradient with its centre at the upper left does the shading. The
 * tilt has no effect, and `size` is exactly the radius.
 */
export const drawBall = (painter: Painter, colour: ShapeColour, spot: ShapePosition) => {
  const [light, full, shade] = toys[colour]
  const fill = painter.define(
    (id) =>
      `<radialGradient id="${id}" cx="0.36" cy="0.3" r="0.78"><stop offset="0" stop-color="${light}"/><stop offset="0.55" stop-color="${full}"/><stop offset="1" stop-color="${shade}"/></radialGradient>`,
  )
  return `<circle cx="${spot.x}" cy="${spot.y}" r="${spot.size}" fill="${fill}"/>${glint(spot, -0.42, -0.52)}`
}

export const drawHeart = (painter: Painter, colour: ShapeColour, spot: ShapePosition) =>
  drawShadedShape(painter, heartPath(0, 2, 100), colour, spot) + glint(spot, -0.52, -0.5)

export const drawRing = (
  painter: Painter,
  colour: ShapeColour,
  spot: ShapePosition,
  { flat = 88, thick = 36 } = {},
) => {
  // The hole must run against the outer oval, because SVG's default fill rule would otherwise fill
  // it. With the defaults it is 64 units to each side and about 54 up and down. `flat` must be
  // larger than 0.94 times `thick`, or no height remains.
  const hole = backwards(getOvalPath(0, 0, 100 - thick, flat - thick * 0.94))
  return drawShadedShape(painter, `${getOvalPath(0, 0, 100, flat)} ${hole}`, colour, spot, thick / 200)
}

/**
 * A plus sign turned by 45 degrees. Its arms are 112 long because the turned corners then reach
 * about 101 units sideways, close to the usual 100.
 */
const crossPath = rotatePath(
  rounded('31,-112 31,-31 112,-31 112,31 31,31 31,112 -31,112 -31,31 -112,31 -112,-31 -31,-31 -31,-112', 30),
  45,
  [0, 0],
)
export const drawCross = (painter: Painter, colour: ShapeColour, spot: ShapePosition) =>
  drawShadedShape(painter, crossPath, colour, spot, 0.2)

/**
 * The shape of one part of the bar that shows the user's level. Every second part is upside down, so that the parts fit
 * together.
 */
const wedgePath = rounded('-84,-100 84,-100 48,100 -48,100', 22)
/**
 * The top edge is 168 units wide and the bottom 96. With a tilt of 180 on a neighbour, the slanted
 * sides run parallel.
 */
export const drawWedge = (painter: Painter, colour: ShapeColour, spot: ShapePosition) =>
  drawShadedShape(painter, wedgePath, colour, spot, 0.2)

/**
 * `rounded` takes only points, so the path letters are removed first.
 */
const starPath = rounded(starOutline(0, 4, 106, 5, 0.55).replace(/[MLZ]/g, ''), 22)
export const drawStar = (painter: Painter, colour: ShapeColour, spot: ShapePosition) =>
  drawShadedShape(painter, starPath, colour, spot, 0.24)

/**
 * `movePath` moves and scales in one step here. The sparkle has one flat colour, takes any colour
 * string and ignores the tilt.
 */
export const drawSparkle = (colour: string, { x, y, size }: ShapePosition) =>
  `<path d="${movePath('M0,-100 C12,-25 25,-12 100,0 C25,12 12,25 0,100 C-12,25 -25,12 -100,0 C-25,-12 -12,-25 0,-100Z', [x, y], size / 100)}" fill="${colour}"/>`

/**
 * The outline of the cube and the two faces below share one set of coordinates, so a change to one
 * means checking the others. The left face has no path: it is what remains uncovered.
 */
const edge = rounded('0,-100 88,-50 88,50 0,100 -88,50 -88,-50', 22)
const top = rounded('0,-96 84,-50 0,-4 -84,-50', 14)
const side = rounded('2,0 88,-50 88,50 2,100', 8)
export const drawHexagon = (painter: Painter, colour: ShapeColour, spot: ShapePosition) =>
  drawShadedShape(painter, edge, colour, spot, 0.2)
/**
 * The faces have smaller corner radii than the outline, so a second clip keeps them from sticking
 * out. The group opens in the second string and closes in the last.
 */
export const drawCube = (painter: Painter, colour: ShapeColour, spot: ShapePosition) =>
  [
    drawShadedShape(painter, edge, colour, spot, 0.14),
    `<g clip-path="${painter.clip(transformPath(edge, spot))}">`,
    `<path d="${transformPath(side, spot)}" fill="#35106e" fill-opacity="0.2"/>`,
    `<path d="${transformPath(top, spot)}" fill="#fff" fill-opacity="0.42"/></g>`,
  ].join('')

export const drawCylinder = (painter: Painter, colour: ShapeColour, spot: ShapePosition) => {
  // The upper curve peaks at about -78, and the lid reaches -86, so the lid hides it.
  const body = 'M-62,-62 C-62,-84 62,-84 62,-62 L62,66 C62,98 -62,98 -62,66Z'
  const lid = transformPath(getOvalPath(0, -62, 62, 24), spot)
  const well = transformPath(getOvalPath(0, -60, 36, 12), spot)
  return [
    drawShadedShape(painter, body, colour, spot, 0.24),
    `<path d="${lid}" fill="${toys[colour][0]}"/><path d="${lid}" fill="#fff" fill-opacity="0.35"/>`,
    `<path d="${well}" fill="${toys[colour][1]}" fill-opacity="0.75"/>`,
  ].join('')
}

export const drawLeaf = (painter: Painter, spot: ShapePosition) => {
  const blade = 'M-86,78 C-105,-20 -45,-95 92,-92 C102,50 25,105 -62,72 L-82,98 C-92,106 -106,94 -98,84Z'
  const vein = transformPath('M-62,60 C-30,15 5,-20 46,-48', spot)
  // The stroke width isn't part of the path, so it must be scaled by hand: size 50 gives 5.5.
  return `${drawShadedShape(painter, blade, 'green', spot, 0.24)}<path d="${vein}" fill="none" stroke="#fff" stroke-opacity="0.75" stroke-width="${spot.size * 0.11}" stroke-linecap="round"/>`
}

export const drawCoin = (painter: Painter, spot: ShapePosition) => {
  // Keeps the centre and the tilt, so the outer disc shows as an even rim.
  const inner = { ...spot, size: spot.size * 0.74 }
  // The orange heart is slightly larger and 6 units lower than the pale one, so it shows beneath
  // it like a shadow.
  return [
    drawShadedShape(painter, getOvalPath(0, 0, 100), 'orange', spot, 0.2),
    drawShadedShape(painter, getOvalPath(0, 0, 100), 'yellow', inner, 0.16),
    `<path d="${transformPath(heartPath(0, 6, 50), spot)}" fill="#fe8210"/>`,
    `<path d="${transformPath(heartPath(0, 0, 47), spot)}" fill="#fffbe0"/>`,
  ].join('')
}

/**
 * The body spans -86 to 60 and the tail goes down to 90, so the middle of the body is at -13.
 */
const bubblePath =
  'M-98,-12 C-98,-60 -56,-86 0,-86 C56,-86 98,-60 98,-12 C98,36 56,60 0,60 C-10,60 -20,59 -30,58 C-44,76 -64,90 -84,90 C-92,90 -94,82 -88,76 C-78,66 -72,52 -72,40 C-90,26 -98,8 -98,-12Z'
export const drawSpeechBubble = (painter: Painter, colour: ShapeColour, spot: ShapePosition) =>
  drawShadedShape(painter, bubblePath, colour, spot, 0.24)

/**
 * The dots sit 0.12 of the size above `y`, which suits the raised middle of the bubble. Size 30
 * puts them 12.6 apart with a radius of 3.75.
 */
export const drawDots = (colour: string, { x, y, size }: ShapePosition) =>
  [-0.42, 0, 0.42]
    .map((dx) => `<circle cx="${x + dx * size}" cy="${y - size * 0.12}" r="${size * 0.125}" fill="${colour}"/>`)
    .join('')

/** Draws a white border around a shape. With the border, the shape is visible on any background. */
export const drawOutline = (path: string, spot: ShapePosition, width = 0.26) =>
  `<path d="${transformPath(path, spot)}" fill="#fff" stroke="#fff" stroke-width="${spot.size * width}" stroke-linejoin="round"/>`

/**
 * These must stay the same paths as in the drawing functions, so that a border from `drawOutline`
 * fits at the same position. The border goes into the markup before the shape, because it is
 * filled and would cover it. At the default width it sticks out by 0.13 of the size.
 */
export const shapeOutlinePaths = { heart: heartPath(0, 2, 100), star: starPath, bubble: bubblePath }
