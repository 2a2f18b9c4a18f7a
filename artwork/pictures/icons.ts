import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { icons as emojis } from '@iconify-json/fluent-emoji'
import { drawTotem, type TotemOptions } from '../creatures/draw-totem'
import { createPicture, type Picture } from './picture'

const { resolve } = createRequire(__filename)

export interface DrawingPosition {
  /** `x` and `y` are the centre of the drawing. */
  x: number
  y: number
  size: number
  turn?: number
}

interface GlyphPlace extends DrawingPosition {
  colour: string
  /** Whether to use the filled version of the icon. */
  filled?: boolean
}

/** Makes the ids in an SVG picture unique, because the picture can contain the same drawing several times. */
let copies = 0

export const placeDrawing = ({ x, y, size, turn = 0 }: DrawingPosition, box: number, content: string) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size / box}) translate(${-box / 2} ${-box / 2})">${content}</g>`

export const drawIcon = (name: string, { colour, filled, ...place }: GlyphPlace) => {
  const weight = filled ? 'fill' : 'bold'
  const file = readFileSync(resolve(`@phosphor-icons/core/assets/${weight}/${name}-${weight}.svg`), 'utf8')
  return placeDrawing(place, 256, `<g fill="${colour}">${file.replace(/<\/?svg[^>]*>/g, '')}</g>`)
}

export const drawEmoji = (name: string, place: DrawingPosition) => {
  const body = emojis.icons[name]?.body
  if (!body) throw new Error(`No emoji is called ${name}`)
  copies += 1
  // The shadows in these emojis have hard edges. The first replacement makes the edges soft.
  const own = body.replaceAll(' 127 0"', ' 1 0"').replace(/(id="|url\(#|href="#)/g, `$1e${copies}-`)
  return placeDrawing(place, 32, own)
}

/** Adds a white border around a drawing. */
export const addWhiteBorder = (content: string, width: number) => {
  copies += 1
  const filter = [
    `<filter id="s${copies}" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB">`,
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${width}"/>`,
    '<feComponentTransfer result="border"><feFuncR type="linear" slope="0" intercept="1"/><feFuncG type="linear" slope="0" intercept="1"/>',
    '<feFuncB type="linear" slope="0" intercept="1"/><feFuncA type="linear" slope="12" intercept="-0.8"/></feComponentTransfer>',
    '<feMerge><feMergeNode in="border"/><feMergeNode in="SourceGraphic"/></feMerge></filter>',
  ]
  return `${filter.join('')}<g filter="url(#s${copies})">${content}</g>`
}

/** Returns the paths of the emoji for a zodiac sign. The coloured square behind the sign is left out. */
export const getZodiacPaths = (name: string) => {
  const paths = [...(emojis.icons[name]?.body ?? '').matchAll(/<path (?:id="[^"]+"|fill="#FCF2FF") d="([^"]+)"/g)]
  if (!paths.length) throw new Error(`No sign is drawn for ${name}`)
  return paths.map(([, path]) => path)
}

/** Draws a totem in a larger picture. */
export const drawTotemAt = (options: TotemOptions, place: DrawingPosition) => {
  copies += 1
  const own = drawTotem(options)
    .replace(/<\/?svg[^>]*>/g, '')
    .replace(/(id="|url\(#)/g, `$1t${copies}-`)
  return placeDrawing(place, 400, own)
}

interface IconOptions {
  filled?: boolean
  turn?: number
  /** The size of the icon. If the icon is larger than the picture, its empty edges are cut off. */
  size?: number
}

export const createIconPicture = (
  name: string,
  box: number | [number, number],
  colour: string,
  options: IconOptions = {},
): Picture => {
  const [width, height] = typeof box === 'number' ? [box, box] : box
  const place = { x: width / 2, y: height / 2, size: Math.min(width, height), colour, ...options }
  return createPicture(width, height, () => drawIcon(name, place), { flat: true })
}

/** Returns a picture of an emoji. `lift` moves the emoji up. */
export const createEmojiPicture = (name: string, box: number | [number, number], lift = 0): Picture => {
  const [width, height] = typeof box === 'number' ? [box, box] : box
  return createPicture(width, height, () =>
    drawEmoji(name, { x: width / 2, y: height / 2 - lift, size: Math.min(width, height) }),
  )
}
