import { type Accessory, accessories } from './accessories'
import { applySkin, drawTotemParts } from './draw-totem'
import { drawEyes, isEyeStyleId } from './eyes'
import { createPainter } from './painter'
import { CANVAS_SIZE, getOvalPath } from './paths'
import { drawRoom } from './rooms'
import { skinTones } from './skins'

const BASIC = { colours: ['#e9dcff', '#c9adff', '#a67df2'] }

const drawSwatch = (skinTone: string) => {
  const painter = createPainter()
  applySkin(painter, skinTones[skinTone] ?? BASIC)
  return painter.svg('70 132 260 260', painter.puff(getOvalPath(200, 262, 118), { depth: 30 }))
}

const drawAccessory = ({ back, neck, feet, face, hat, hand, frame: [x, y, side] }: Accessory) => {
  const painter = createPainter()
  const layers = [back, feet, neck, hat, hand].flatMap((layer) => layer?.(painter) ?? [])
  const glasses = face?.(painter, { eyeY: 186, gap: 48 }) ?? []
  return painter.svg(`${x} ${y} ${side} ${side}`, drawTotemParts(painter, [...layers, ...glasses]))
}

/**
 * Returns a square SVG drawing of an outfit item, such as a hat. "accessories-default" means no accessory, so it is a
 * crossed-out circle.
 */
export const drawOutfitItem = (itemId: string) => {
  if (itemId.startsWith('rooms-')) return drawRoom(itemId, 'card')
  if (itemId.startsWith('skinTones-')) return drawSwatch(itemId)
  const accessory = accessories[itemId]
  if (accessory) return drawAccessory(accessory)

  const painter = createPainter()
  applySkin(painter, BASIC)
  if (isEyeStyleId(itemId))
    return painter.svg(
      '86 72 228 228',
      painter.puff(getOvalPath(200, 186, 104, 88), { depth: 22 }) +
        drawEyes(painter, itemId, { y: 186, gap: 44, iris: ['#4321a8', '#9d8bff'] }),
    )
  return painter.svg(
    `0 0 ${CANVAS_SIZE} ${CANVAS_SIZE}`,
    `<path d="${getOvalPath(200, 200, 110)} M122,278 L278,122" fill="none" stroke="#c9adff" stroke-width="22" stroke-linecap="round"/>`,
  )
}
