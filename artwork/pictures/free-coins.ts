import { drawCurrencyPile } from './areas/shop'
import { drawCoin, drawSparkle, type ShapePosition } from './clay'
import { drawTotemAt } from './icons'
import { createPicture } from './picture'

const flying: ShapePosition[] = [
  { x: 44, y: 96, size: 17, tilt: -20 },
  { x: 346, y: 70, size: 22, tilt: 18 },
  { x: 80, y: 34, size: 12, tilt: 14 },
]

/**
 * When a user wants to delete or hide the account, the application offers free coins. This picture appears in the
 * offer, and when the user has accepted it.
 */
export const freeCoinsPicture = createPicture(
  300,
  270,
  (painter) =>
    [
      ...flying.map((spot) => drawCoin(painter, spot)),
      drawTotemAt(
        { species: 'woffy', eyes: 'eyes-crush', pose: 'wave', crop: 'cutout' },
        { x: 195, y: 140, size: 300 },
      ),
      `<g transform="translate(49 185) scale(0.82)">${drawCurrencyPile(painter, drawCoin, -26)}</g>`,
      drawSparkle('#ffc400', { x: 66, y: 160, size: 11 }),
      drawSparkle('#ffc400', { x: 336, y: 150, size: 9 }),
    ].join(''),
  { view: '0 0 390 351', file: 'free-coins' },
)
