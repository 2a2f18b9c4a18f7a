import type { Painter } from '../creatures/painter'
import { getFluffyPath, getOvalPath, getHeartPath as heartPath } from '../creatures/paths'
import {
  drawDots,
  drawHeart,
  drawOutline,
  drawShadedShape,
  drawSparkle,
  drawSpeechBubble,
  type ShapeColour,
  type ShapePosition,
  shapeOutlinePaths,
  transformPath,
} from './clay'
import { addWhiteBorder, drawEmoji, drawIcon } from './icons'

const head =
  'M-78,-34 C-86,-74 -70,-94 -38,-70 C-14,-80 14,-80 38,-70 C70,-94 86,-74 78,-34 C94,-10 98,22 86,46 C70,78 34,88 0,88 C-34,88 -70,78 -86,46 C-98,22 -94,-10 -78,-34Z'
const face = [getOvalPath(-34, 2, 12, 16), getOvalPath(34, 2, 12, 16), heartPath(0, 38, 15)]

/** Draws the application's logo, the face of an animal, in one colour. The eyes and the nose are transparent. */
export const drawLogo = (colour: string, spot: ShapePosition) =>
  `<path d="${transformPath([head, ...face].join(' '), spot)}" fill="${colour}" fill-rule="evenodd"/>`

export const drawShadedLogo = (painter: Painter, colour: ShapeColour, spot: ShapePosition) => {
  const [left = '', right = '', nose = ''] = face
  return [
    drawShadedShape(painter, head, colour, spot, 0.26),
    `<path d="${transformPath(`${left} ${right}`, spot)}" fill="#2a1148"/>`,
    `<path d="${transformPath(nose, spot)}" fill="#ff5fa8"/>`,
  ].join('')
}

/** Draws the avatar for people without a photo. */
export const drawDefaultAvatar = (painter: Painter, size: number) => {
  const spot = { x: size / 2, y: size * 0.46, size: size * 0.3 }
  const body = { x: size / 2, y: size * 1.02, size: size * 0.36 }
  return [
    `<rect width="${size}" height="${size}" fill="${painter.verticalGradient(['#c9a4ff', '#8a45f7'], 0, size)}"/>`,
    drawShadedShape(painter, getOvalPath(0, 0, 100, 92), 'white', body, 0.26),
    drawShadedLogo(painter, 'white', spot),
  ].join('')
}

export const medalPath = getFluffyPath(0, 0, 88, 88, 9, 0.14, 0.25)
export const drawMedal = (painter: Painter, colour: ShapeColour, spot: ShapePosition) =>
  drawShadedShape(painter, medalPath, colour, spot, 0.22)

/**
 * The icons for likes, superlikes, messages and boosts. With their white border, they are visible on any background.
 */
export const drawLikeIcon = (painter: Painter, spot: ShapePosition) =>
  drawOutline(shapeOutlinePaths.heart, spot) + drawHeart(painter, 'pink', spot)
export const drawSuperlikeIcon = (painter: Painter, spot: ShapePosition) => {
  const { x, y, size } = spot
  const glints = [
    { x: x + size * 0.78, y: y - size * 0.78, size: size * 0.42 },
    { x: x - size * 0.8, y: y + size * 0.66, size: size * 0.3 },
  ]
  const border = glints.map(
    (glint) =>
      `<g stroke="#fff" stroke-width="${size * 0.2}" stroke-linejoin="round">${drawSparkle('#fff', glint)}</g>`,
  )
  return [
    drawOutline(shapeOutlinePaths.heart, spot),
    ...border,
    drawHeart(painter, 'violet', spot),
    ...glints.map((glint) => drawSparkle('#ffc400', glint)),
  ].join('')
}
export const drawMessageIcon = (painter: Painter, spot: ShapePosition) =>
  drawOutline(shapeOutlinePaths.bubble, spot) + drawSpeechBubble(painter, 'blue', spot) + drawDots('#fff', spot)

export const drawBoostIcon = ({ x, y, size }: ShapePosition) =>
  addWhiteBorder(drawEmoji('flashlight', { x, y, size: size * 2 }), size * 0.07)

/** Draws a round button with a white icon. */
export const drawRoundButton = (
  painter: Painter,
  colour: ShapeColour,
  name: string,
  spot: ShapePosition,
  filled = true,
) =>
  drawShadedShape(painter, getOvalPath(0, 0, 100), colour, spot, 0.2) +
  drawIcon(name, { ...spot, size: spot.size * 1.12, colour: '#fff', filled })
