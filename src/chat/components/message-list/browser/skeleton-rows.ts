import type { CSSProperties } from 'react'
import { deviceWidth, palette, scaleSize } from '@/resources/theme'
import { listHorizontalPadding } from '../../message-item'
import { placeholderBubbles } from '../messages-placeholder'

const HEIGHT = scaleSize(34)
const STRIDE = HEIGHT + scaleSize(6)

const bubbles = placeholderBubbles.map(({ width: part, isOwn }, place) => {
  const width = part * (deviceWidth - 2 * listHorizontalPadding)
  const x = isOwn ? deviceWidth - listHorizontalPadding - width : listHorizontalPadding
  const color = isOwn ? palette.blueChalk : palette.paperWhite
  return `<rect x="${x}" y="${place * STRIDE}" width="${width}" height="${HEIGHT}" rx="10" fill="${color}"/>`
})
const size = { width: deviceWidth, height: STRIDE * placeholderBubbles.length }
const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${size.width}" height="${size.height}">${bubbles.join('')}</svg>`

/** A background of empty bubbles, visible when the user scrolls faster than rows can be rendered. */
export const skeletonRowsStyle: CSSProperties = {
  backgroundImage: `url("data:image/svg+xml,${encodeURIComponent(picture)}")`,
  backgroundRepeat: 'repeat-y',
}
