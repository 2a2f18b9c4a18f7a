import type { Painter } from '../creatures/painter'
import { fluffy, heart as heartPath, oval } from '../creatures/shapes'
import { bubble, dots, heart, mould, outline, outlines, put, type Spot, sparkle, type Toy } from './clay'
import { emoji, glyph, sticker } from './glyphs'

const head =
  'M-78,-34 C-86,-74 -70,-94 -38,-70 C-14,-80 14,-80 38,-70 C70,-94 86,-74 78,-34 C94,-10 98,22 86,46 C70,78 34,88 0,88 C-34,88 -70,78 -86,46 C-98,22 -94,-10 -78,-34Z'
const face = [oval(-34, 2, 12, 16), oval(34, 2, 12, 16), heartPath(0, 38, 15)]

/** The product's mark, a creature's face, in one colour: its eyes and nose are holes, so that it can be tinted. */
export const mark = (colour: string, spot: Spot) =>
  `<path d="${put([head, ...face].join(' '), spot)}" fill="${colour}" fill-rule="evenodd"/>`

export const softMark = (painter: Painter, colour: Toy, spot: Spot) => {
  const [left = '', right = '', nose = ''] = face
  return [
    mould(painter, head, colour, spot, 0.26),
    `<path d="${put(`${left} ${right}`, spot)}" fill="#2a1148"/>`,
    `<path d="${put(nose, spot)}" fill="#ff5fa8"/>`,
  ].join('')
}

/** Somebody without a photo yet. */
export const somebody = (painter: Painter, size: number) => {
  const spot = { x: size / 2, y: size * 0.46, size: size * 0.3 }
  const body = { x: size / 2, y: size * 1.02, size: size * 0.36 }
  return [
    `<rect width="${size}" height="${size}" fill="${painter.verticalGradient(['#c9a4ff', '#8a45f7'], 0, size)}"/>`,
    mould(painter, oval(0, 0, 100, 92), 'white', body, 0.26),
    softMark(painter, 'white', spot),
  ].join('')
}

export const medalPath = fluffy(0, 0, 88, 88, 9, 0.14, 0.25)
export const medal = (painter: Painter, colour: Toy, spot: Spot) => mould(painter, medalPath, colour, spot, 0.22)

/** What people send and buy, alike wherever they appear. The white border keeps them clear on any ground. */
export const like = (painter: Painter, spot: Spot) => outline(outlines.heart, spot) + heart(painter, 'pink', spot)
export const superlike = (painter: Painter, spot: Spot) => {
  const { x, y, size } = spot
  const glints = [
    { x: x + size * 0.78, y: y - size * 0.78, size: size * 0.42 },
    { x: x - size * 0.8, y: y + size * 0.66, size: size * 0.3 },
  ]
  const border = glints.map(
    (glint) => `<g stroke="#fff" stroke-width="${size * 0.2}" stroke-linejoin="round">${sparkle('#fff', glint)}</g>`,
  )
  return [
    outline(outlines.heart, spot),
    ...border,
    heart(painter, 'violet', spot),
    ...glints.map((glint) => sparkle('#ffc400', glint)),
  ].join('')
}
export const message = (painter: Painter, spot: Spot) =>
  outline(outlines.bubble, spot) + bubble(painter, 'blue', spot) + dots('#fff', spot)

export const spotlight = ({ x, y, size }: Spot) => sticker(emoji('flashlight', { x, y, size: size * 2 }), size * 0.07)

/** A round toy button with a white sign. */
export const button = (painter: Painter, colour: Toy, name: string, spot: Spot, filled = true) =>
  mould(painter, oval(0, 0, 100), colour, spot, 0.2) +
  glyph(name, { ...spot, size: spot.size * 1.12, colour: '#fff', filled })
