import { heap } from './areas/shop'
import { coin, type Spot, sparkle } from './clay'
import { creature } from './glyphs'
import { drawing } from './picture'

const flying: Spot[] = [
  { x: 44, y: 96, size: 17, tilt: -20 },
  { x: 346, y: 70, size: 22, tilt: 18 },
  { x: 80, y: 34, size: 12, tilt: 14 },
]

/** Gives coins to whoever stays, and is as happy as they are. */
export const freeCoins = drawing(
  300,
  270,
  (painter) =>
    [
      ...flying.map((spot) => coin(painter, spot)),
      creature({ species: 'woffy', eyes: 'eyes-crush', pose: 'wave', crop: 'cutout' }, { x: 195, y: 140, size: 300 }),
      `<g transform="translate(49 185) scale(0.82)">${heap(painter, coin, -26)}</g>`,
      sparkle('#ffc400', { x: 66, y: 160, size: 11 }),
      sparkle('#ffc400', { x: 336, y: 150, size: 9 }),
    ].join(''),
  { view: '0 0 390 351', file: 'free-coins' },
)
