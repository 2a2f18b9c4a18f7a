/*
 * Draws a pair of eyes at equal distances from x 200. The chosen style is looked up first, and
 * whatever iris or look it leaves out comes from the caller's values. The look then selects a
 * closed curve, a heart or an open eye. An open eye is layered inside an oval clip, and its lid
 * line is used twice, for the skin that covers the eye and for the dark stroke along its edge.
 */
import type { Painter } from './painter'
import { getHeartPath, getOvalPath } from './paths'

const INK = '#1d0f3f'

export type EyeShape = 'open' | 'happy' | 'sad' | 'sleepy' | 'nah' | 'evil' | 'crush' | 'neon' | 'asleep'

interface EyeStyle {
  iris?: [string, string]
  look?: EyeShape
}

/**
 * An empty entry changes nothing, so the species keeps its own iris and look. Using satisfies
 * checks the entries but keeps their exact keys, from which EyeStyleId is made.
 */
export const eyeStyles = {
  'eyes-default': {},
  'eyes-blue': { iris: ['#1b4fc4', '#54c6ff'] },
  'eyes-grey': { iris: ['#4d5670', '#b9c6d8'] },
  'eyes-smile-sad': { look: 'sad' },
  'eyes-smile-nah': { look: 'nah' },
  'eyes-smile-happy': { look: 'happy' },
  'eyes-black': { iris: ['#0d0820', '#2b2144'] },
  'eyes-brown': { iris: ['#4a2312', '#c9803f'] },
  'eyes-evil': { iris: ['#8f0a1f', '#ff4b2e'], look: 'evil' },
  'eyes-green': { iris: ['#0d6b4a', '#5fe38b'] },
  'eyes-crush': { look: 'crush' },
  'eyes-neon': { iris: ['#ff1fa5', '#48fcd1'], look: 'neon' },
  'eyes-purple': { iris: ['#5a17c9', '#c98bff'] },
  'eyes-asleep': { look: 'asleep' },
} satisfies Record<string, EyeStyle>

export type EyeStyleId = keyof typeof eyeStyles

interface EyePlace {
  x: number
  y: number
  /** -1 for the left eye in the picture, and 1 for the right eye. */
  side: -1 | 1
  iris: [string, string]
}

const stroke = (path: string, width = 7) =>
  `<path d="${path}" fill="none" stroke="${INK}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * Draws a closed eye as a curve. With a positive `lift`, the totem laughs. With a negative `lift`, the totem sleeps.
 */
const closedEye = ({ x, y }: EyePlace, lift: number) =>
  stroke(`M${x - 21},${y + lift * 0.4} Q${x},${y - lift} ${x + 21},${y + lift * 0.4}`, 8)

/**
 * The side makes the hearts lean outwards in opposite directions. The gradient spans 28 units each
 * way, to match the size of the heart.
 */
const heartEye = (painter: Painter, { x, y, side }: EyePlace) =>
  `<g transform="rotate(${side * 7} ${x} ${y})">${painter.puff(getHeartPath(x, y + 1, 28), { fill: painter.verticalGradient(['#ff5f9e', '#f3126c'], y - 28, y + 28), depth: 9 })}<ellipse cx="${x - 12}" cy="${y - 13}" rx="6" ry="4.5" fill="#fff" transform="rotate(-30 ${x - 12} ${y - 13})"/></g>`

/**
 * Returns the two ends of the lid's edge, or undefined for looks without a lid. Inner is the end
 * near the nose. For a left eye at 152,186 the look "sad" gives 181,152 and 123,174, so the inner
 * end is higher, while "evil" makes it lower. The ends lie 29 units from the centre, beyond the
 * eye's half width of 25, so no white shows beside the lid.
 */
const lid = ({ x, y, side }: EyePlace, look?: EyeShape) => {
  const [inner, outer] = [x - side * 29, x + side * 29]
  if (look === 'sad') return { inner: [inner, y - 34], outer: [outer, y - 12] }
  if (look === 'evil') return { inner: [inner, y - 5], outer: [outer, y - 30] }
  if (look === 'nah') return { inner: [inner, y - 3], outer: [outer, y - 3] }
  if (look === 'sleepy') return { inner: [inner, y - 15], outer: [outer, y - 7] }
}

const openEye = (painter: Painter, place: EyePlace, look?: EyeShape) => {
  const { x, y, side, iris } = place
  const white = getOvalPath(x, y, 25, 29)
  // Subtracting the side moves both irises 2.5 units towards the nose.
  const [ix, iy] = [x - side * 2.5, y + 1]
  const closing = lid(place, look)
  const shut = closing && `${closing.inner.join(',')} L${closing.outer.join(',')}`
  // Goes from the lid's edge up to y - 50, well above the eye's top at y - 29, and the clip cuts
  // off the rest. It is drawn without a fill, so it takes the skin's colours.
  const cover = closing && `M${shut} L${closing.outer[0]},${y - 50} L${closing.inner[0]},${y - 50}Z`
  // The neon glow stays outside the clipped group so that it can spread around the eye. Entries
  // that do not apply are false or undefined, and the filter removes them before the join.
  return [
    look === 'neon' &&
      `<path d="${getOvalPath(x, y, 31, 35)}" fill="#48fcd1" fill-opacity="0.8" filter="${painter.blur(6)}"/>`,
    `<g clip-path="${painter.clip(white)}">`,
    `<path d="${white}" fill="${painter.verticalGradient(['#d9cdf5', '#ffffff', '#ffffff'], y - 30, y + 30)}"/>`,
    `<path d="${getOvalPath(ix, iy, 20.5, 24.5)}" fill="${painter.verticalGradient(iris, y - 22, y + 24)}"/>`,
    `<path d="${getOvalPath(ix, iy - 1, 13, 16)}" fill="${INK}"/>`,
    `<circle cx="${ix - 7}" cy="${iy - 10}" r="7.5" fill="#fff"/><circle cx="${ix + 8}" cy="${iy + 10}" r="3.6" fill="#fff" fill-opacity="0.9"/>`,
    cover && `${painter.puff(cover, { depth: 1 })}`,
    '</g>',
    shut
      ? stroke(`M${shut}`, 7)
      : stroke(
          `M${x - 24},${y - 11} Q${x - 17},${y - 29} ${x},${y - 29} Q${x + 17},${y - 29} ${x + 24},${y - 11}`,
          5.5,
        ),
  ]
    .filter(Boolean)
    .join('')
}

const drawEye = (painter: Painter, place: EyePlace, look?: EyeShape) => {
  if (look === 'happy') return closedEye(place, 22)
  if (look === 'asleep') return closedEye(place, -16)
  if (look === 'crush') return heartEye(painter, place)
  // The looks "neon" and "sleepy" end up here too, as variants of the open eye.
  return openEye(painter, place, look)
}

export const drawEyes = (
  painter: Painter,
  id: EyeStyleId,
  { y, gap, iris, look }: { y: number; gap: number; iris: [string, string]; look?: EyeShape },
) => {
  const style: EyeStyle = eyeStyles[id]
  // The tuple is const so that side keeps the type -1 | 1, which EyePlace demands.
  return ([-1, 1] as const)
    .map((side) => drawEye(painter, { x: 200 + side * gap, y, side, iris: style.iris ?? iris }, style.look ?? look))
    .join('')
}

export const isEyeStyleId = (id: string): id is EyeStyleId => id in eyeStyles
