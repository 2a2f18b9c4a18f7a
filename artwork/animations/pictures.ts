import sharp from 'sharp'
import { createPainter } from '../creatures/painter'
import { getHeartPath, getStarPath } from '../creatures/paths'
import type { EmbeddedPicture } from './lottie'

const SVG_DENSITY = 72

/** Converts an SVG drawing to a PNG picture for a Lottie animation. With fewer `colours`, the file is smaller. */
export const renderEmbeddedPicture = async (
  svg: string,
  width: number,
  height: number,
  { colours = 256, quality = 100 } = {},
): Promise<EmbeddedPicture> => {
  const ownWidth = Number(/viewBox="\S+ \S+ (\S+)/.exec(svg)?.[1] ?? width)
  const png = await sharp(Buffer.from(svg), { density: (SVG_DENSITY * width) / ownWidth })
    .resize(width, height, { fit: 'fill' })
    .png({ palette: true, colours, quality, dither: 0.6, effort: 10, compressionLevel: 9 })
    .toBuffer()
  return { width, height, png }
}

const shine = (x: number, y: number, size: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${size}" ry="${size * 0.6}" fill="#fff" fill-opacity="0.8" transform="rotate(-38 ${x} ${y})"/>`

/** Draws a shiny heart of the given width and height. */
export const drawHeartPicture = (width: number, height: number, colours = ['#ff7ab3', '#fe0296']) => {
  const painter = createPainter()
  const [middle, size] = [width / 2, width / 2 - 2]
  const path = getHeartPath(middle, 0, size)
  const stretch = (height - 4) / (size * 1.82)
  const content = painter.puff(path, { fill: painter.verticalGradient(colours, -size, size * 0.9), depth: width * 0.1 })
  return painter.svg(
    `0 0 ${width} ${height}`,
    `<g transform="translate(0 ${2 + size * 0.92 * stretch}) scale(1 ${stretch})">${content}${shine(middle - size * 0.5, -size * 0.52, size * 0.17)}</g>`,
  )
}

export const drawStarPicture = (side: number, colour: string) => {
  const painter = createPainter()
  const path = getStarPath(side / 2, side / 2 + side * 0.03, side * 0.4, 5, 0.55)
  return painter.svg(
    `0 0 ${side} ${side}`,
    `<path d="${path}" fill="${colour}" stroke="${colour}" stroke-width="${side * 0.14}" stroke-linejoin="round"/>`,
  )
}
