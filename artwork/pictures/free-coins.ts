import { heap } from './areas/shop'
import { coin, type Spot, sparkle } from './clay'
import { creature } from './glyphs'
import { drawing } from './picture'

const around: Spot[] = [
  { x: 44, y: 96, size: 17, tilt: -20 },
  { x: 346, y: 70, size: 22, tilt: 18 },
  { x: 330, y: 142, size: 12, tilt: -12 },
  { x: 80, y: 34, size: 12, tilt: 14 },
]
const raining: Spot[] = [
  { x: 40, y: 70, size: 24, tilt: -20 },
  { x: 292, y: 62, size: 28, tilt: 18 },
  { x: 26, y: 190, size: 18, tilt: -12 },
  { x: 308, y: 176, size: 16, tilt: -12 },
  { x: 88, y: 20, size: 14, tilt: 14 },
  { x: 232, y: 18, size: 16, tilt: 14 },
]

/** Begs whoever is about to leave to take them. */
export const grabCoinsBackground = drawing(390, 350, (painter) =>
  [
    ...around.map((spot) => coin(painter, spot)),
    creature({ species: 'woffy', eyes: 'eyes-smile-sad', crop: 'cutout' }, { x: 195, y: 140, size: 300 }),
    `<g transform="translate(49 185) scale(0.82)">${heap(painter, coin, -26)}</g>`,
    sparkle('#ffc400', { x: 72, y: 160, size: 11 }),
    sparkle('#ffc400', { x: 344, y: 200, size: 9 }),
  ].join(''),
)

/** Is happy that they were taken. */
export const grabCoinsModalBackground = drawing(330, 316, (painter) =>
  [
    ...raining.map((spot) => coin(painter, spot)),
    creature({ species: 'woffy', eyes: 'eyes-crush', pose: 'wave', crop: 'cutout' }, { x: 165, y: 138, size: 280 }),
    `<g transform="translate(37 172) scale(0.72)">${heap(painter, coin, -26)}</g>`,
    sparkle('#fff', { x: 70, y: 130, size: 10 }),
    sparkle('#fff', { x: 262, y: 118, size: 9 }),
  ].join(''),
)
