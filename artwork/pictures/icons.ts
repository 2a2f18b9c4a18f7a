import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { icons as emojis } from '@iconify-json/fluent-emoji'
import { drawTotem, type TotemOptions } from '../creatures/draw-totem'
import { createPicture, type Picture } from './picture'

const { resolve } = createRequire(__filename)

export interface DrawingPosition {
  /** Centre. */
  x: number
  y: number
  size: number
  turn?: number
}

interface GlyphPlace extends DrawingPosition {
  colour: string
  /** Interface icons are lines of one weight; the filled form marks something chosen or solid. */
  filled?: boolean
}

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
  // The set's shadows cut their edges hard, which leaves steps at these small sizes.
  const own = body.replaceAll(' 127 0"', ' 1 0"').replace(/(id="|url\(#|href="#)/g, `$1e${copies}-`)
  return placeDrawing(place, 32, own)
}

/** Puts a white border around a drawing of any shape: its outline is softened, then made hard again further out. */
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

/** The sign alone, without the tile that it stands on in the set. */
export const getZodiacPaths = (name: string) => {
  const paths = [...(emojis.icons[name]?.body ?? '').matchAll(/<path (?:id="[^"]+"|fill="#FCF2FF") d="([^"]+)"/g)]
  if (!paths.length) throw new Error(`No sign is drawn for ${name}`)
  return paths.map(([, path]) => path)
}

/** One of the totems, among other things. */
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
  /** Size of the glyph when the picture is larger or trims the empty border of the icon set. */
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

/** Some objects lie low in their square; `lift` brings them to the middle. */
export const createEmojiPicture = (name: string, box: number | [number, number], lift = 0): Picture => {
  const [width, height] = typeof box === 'number' ? [box, box] : box
  return createPicture(width, height, () =>
    drawEmoji(name, { x: width / 2, y: height / 2 - lift, size: Math.min(width, height) }),
  )
}
