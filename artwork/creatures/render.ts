/*
 * Turns SVG drawings into WebP pictures and keeps the results in memory. The map holds promises,
 * so requests that arrive during a conversion share it.
 */
import sharp from 'sharp'
import { drawOutfitItem } from './draw-outfit-item'
import { drawTotem, type TotemOptions } from './draw-totem'

const SVG_DENSITY = 72
const rendered = new Map<string, Promise<Buffer>>()

/** Converts an SVG drawing to a WebP picture. Each picture is cached by its key and width. */
const toWebp = (key: string, draw: () => string, width: number) => {
  const held = rendered.get(`${key}@${width}`)
  if (held) return held
  const svg = draw()
  // The third viewBox number. A drawing 400 wide needs a density of 144 for a picture 800 wide, so
  // it is drawn sharply at that size.
  const ownWidth = Number(/viewBox="\S+ \S+ (\S+)/.exec(svg)?.[1] ?? width)
  const picture = sharp(Buffer.from(svg), { density: (SVG_DENSITY * width) / ownWidth })
    .resize({ width })
    .webp({ quality: 88 })
    .toBuffer()
  rendered.set(`${key}@${width}`, picture)
  // Removes a failed conversion, so the next request tries again.
  picture.catch(() => rendered.delete(`${key}@${width}`))
  return picture
}

/**
 * Sorting makes the key independent of the order of the options.
 */
export const renderTotem = (options: TotemOptions, width: number) =>
  toWebp(JSON.stringify(Object.entries(options).sort()), () => drawTotem(options), width)

export const renderOutfitItem = (itemId: string, width: number) =>
  toWebp(`item ${itemId}`, () => drawOutfitItem(itemId), width)
