/*
 * Defines the pictures for the shop: currencies, packages, rewards, banners and the rainbow
 * hearts. Piles of coins and leaves are lists of positions that `pile` passes to a drawing
 * function, so the same heap serves both currencies. The arcs of leaves are calculated by `fan`
 * and stored by amount, and `leavesPackage` looks them up. `drawCurrencyPile` is exported, so its
 * numbers matter outside the shop too.
 */
import { palette } from '../../../src/resources/theme/palette'
import type { Painter } from '../../creatures/painter'
import { getHeartPath as heartPath } from '../../creatures/paths'
import {
  drawCoin,
  drawCross,
  drawHeart,
  drawLeaf,
  drawOutline,
  drawRing,
  drawSparkle,
  drawStar,
  type ShapePosition,
  shapeOutlinePaths,
  transformPath,
} from '../clay'
import { drawBoostIcon, drawMessageIcon, drawSuperlikeIcon } from '../emblems'
import { createEmojiPicture, createIconPicture, drawEmoji, drawTotemAt } from '../icons'
import { createBlurredBackground, createPicture, type PicturesByName, putInFolder } from '../picture'

/**
 * Both `drawCoin` and `drawLeaf` fit this type, which lets one list of positions serve either
 * currency.
 */
type Draw = (painter: Painter, spot: ShapePosition) => string
/** A coin or leaf in a pile: x, y, size, and tilt in degrees. Coins and leaves are the application's currencies. */
type Piece = [number, number, number, number]

/**
 * Draws the pieces in list order, so a later piece covers an earlier one. The order of a list is
 * therefore its order of depth.
 */
const pile = (painter: Painter, draw: Draw, pieces: Piece[]) =>
  pieces.map(([x, y, size, tilt]) => draw(painter, { x, y, size, tilt })).join('')

/**
 * The pieces near the end lie in front. The heap is centred near x = 176, before
 * `drawCurrencyPile` scales and moves it.
 */
const HEAP: Piece[] = [
  [58, 138, 28, -30],
  [292, 136, 28, 28],
  [112, 120, 34, -14],
  [238, 118, 34, 16],
  [176, 84, 40, 0],
  [86, 170, 30, 12],
  [264, 170, 30, -12],
  [144, 156, 38, -18],
  [210, 158, 38, 20],
  [176, 182, 24, 6],
]

/**
 * The scaling takes effect before the move, so `shift` counts in units of the finished picture.
 * With the coins' shift of -26, the top piece at 176, 84 lands at 176 * 1.15 - 26 = 176.4 and 84 *
 * 1.15 - 40 = 56.6, close to the middle of the 350 wide picture.
 */
export const drawCurrencyPile = (painter: Painter, draw: Draw, shift: number) =>
  `<g transform="translate(${shift} -40) scale(1.15)">${pile(painter, draw, HEAP)}</g>`

/**
 * Returns the positions of leaves in an arc. The drawing of a leaf points to the upper right, so each leaf is turned by
 * another -45 degrees.
 */
const fan = (count: number, reach: number, size: number): Piece[] =>
  Array.from({ length: count }, (_, i) => {
    // Spreads the leaves evenly from left to right, in degrees from upright. The arc widens by 12
    // degrees per leaf up to 50 on each side: three leaves get -36, 0 and 36, and five get -50,
    // -25, 0, 25 and 50. A single leaf is handled apart, because `count - 1` would be zero and the
    // division would give NaN.
    const turn = count === 1 ? 0 : ((i / (count - 1)) * 2 - 1) * Math.min(50, count * 12)
    const angle = (turn * Math.PI) / 180
    // The arc is centred on 60, 92, near the bottom of the 120 by 104 picture. The cosine is
    // subtracted because y grows downwards. A single leaf with a reach of 40 stands at 60, 52, and
    // the first of three with a reach of 42 at about 35.3, 58.
    return [60 + Math.sin(angle) * reach, 92 - Math.cos(angle) * reach, size, turn - 45]
  })

/**
 * The positions of the leaves in the shop's pictures. Leaves are a currency. The keys are the numbers of leaves that
 * the user can buy.
 */
const packages: Record<number, Piece[]> = {
  100: fan(1, 40, 30),
  500: fan(3, 42, 26),
  800: fan(5, 44, 20),
  2000: [...fan(5, 50, 18), ...fan(4, 26, 17)],
  3600: [...fan(7, 58, 15), ...fan(6, 38, 16), ...fan(3, 17, 15)],
}
/**
 * The amount is a key and not the number of leaves drawn: 100 shows one leaf, 2000 shows nine and
 * 3600 shows sixteen. An amount without an entry in `packages` gives an empty picture and no
 * error, so add the positions before using a new amount.
 */
const leavesPackage = (amount: number) => createPicture(120, 104, (p) => pile(p, drawLeaf, packages[amount] ?? []))

/**
 * A row of bumps on a flat base that touches both sides of the picture at the bottom. The control
 * points at -1 lie above the canvas, but the curve itself stays inside, with its top at about 0.6.
 */
const tuft = (colour: string) =>
  createPicture(
    76,
    14,
    () => `<path d="M0,14 C0,6 8,3 14,6 C18,-1 32,-1 36,5 C42,0 52,1 55,7 C62,3 76,6 76,14Z" fill="${colour}"/>`,
    { flat: true },
  )

const RAINBOW = ['#fe2d55', '#fe8210', '#ffd92e', '#25cf63', '#3a7bff', '#9b3dff']
/**
 * Fills a heart with level stripes by clipping them to its path. The tilt turns the heart and not
 * the stripes, because these use only the position and the size of `spot`.
 */
const rainbowHeart = (painter: Painter, spot: ShapePosition) => {
  const path = transformPath(heartPath(0, 2, 100), spot)
  // The six stripes together are 1.9 times the size high. A size of 49 gives 93.1 / 6, or about
  // 15.5 for each.
  const band = (spot.size * 1.9) / RAINBOW.length
  // The stripes start 0.95 sizes above the centre and reach 1.2 sizes to both sides, so they cover
  // the heart even when it is tilted. The extra 0.5 in height makes neighbours overlap, which
  // hides thin seams between the colours.
  const stripes = RAINBOW.map(
    (colour, i) =>
      `<rect x="${spot.x - spot.size * 1.2}" y="${spot.y - spot.size * 0.95 + i * band}" width="${spot.size * 2.4}" height="${band + 0.5}" fill="${colour}"/>`,
  )
  // The outline comes first and lies underneath. The group opened in the second string is closed
  // in the third, so the shine is clipped to the heart as well; the two strings must stay together
  // and in this order. The shine is the heart's own edge moved right and down, which leaves a soft
  // light along the inside of the upper left edge.
  return [
    drawOutline(shapeOutlinePaths.heart, spot, 0.24),
    `<g clip-path="${painter.clip(path)}">${stripes.join('')}`,
    `<path d="${path}" transform="translate(${spot.size * 0.08} ${spot.size * 0.13})" fill="none" stroke="#fff" stroke-opacity="0.55" stroke-width="${spot.size * 0.2}" filter="${painter.blur(spot.size * 0.08)}"/></g>`,
  ].join('')
}

/**
 * The argument of each `leavesPackage` call must be a key of `packages`. In
 * `tovraSuccessPurchase`, the second party popper is a mirror image: the group maps x to 240 - x,
 * so 36 becomes 204. The charity and valentine pictures are spread into direct entries, so their
 * keys must differ from all the others here.
 */
export const shopPictures: PicturesByName = {
  coinIcon: createPicture(48, 48, (p) => drawCoin(p, { x: 24, y: 24, size: 23 })),
  leafIcon: createPicture(48, 48, (p) => drawLeaf(p, { x: 24, y: 24, size: 22 })),
  coins: createPicture(
    350,
    207,
    (p) =>
      drawCurrencyPile(p, drawCoin, -26) +
      drawSparkle('#ffc400', { x: 108, y: 40, size: 10 }) +
      drawSparkle('#ffc400', { x: 268, y: 40, size: 8 }),
  ),
  leaves: createPicture(
    350,
    207,
    (p) =>
      drawCurrencyPile(p, drawLeaf, -34) +
      drawSparkle('#ffc400', { x: 100, y: 40, size: 10 }) +
      drawSparkle('#ffc400', { x: 268, y: 36, size: 8 }),
  ),
  leavesPackage100: leavesPackage(100),
  leavesPackage500: leavesPackage(500),
  leavesPackage800: leavesPackage(800),
  leavesPackage2000: leavesPackage(2000),
  leavesPackage3600: leavesPackage(3600),
  boostsIconNew: createPicture(200, 200, () => drawBoostIcon({ x: 100, y: 100, size: 88 })),
  superlikePower: createPicture(220, 200, (p) => drawSuperlikeIcon(p, { x: 110, y: 102, size: 74 })),
  anotherPowersIcon: createEmojiPicture('crystal-ball', 120),
  sectionBackgroundItem: tuft(palette.electricPurple),
  sectionBackgroundItemOrange: tuft('#FF7A00'),
  customizationItemTrashCan: createIconPicture('trash', 24, palette.wistful),
  customizationsCart: createEmojiPicture('shopping-bags', [43, 37]),
  bannerBackground: createPicture(350, 70, (p) => {
    // The gradient's coordinates are fractions of the shape that it fills, so it stretches with
    // the banner's rectangle. It is defined first because the rectangle needs the returned
    // reference.
    const fill = p.define(
      (id) =>
        `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="0.4"><stop offset="0" stop-color="#883fff"/><stop offset="1" stop-color="#fe0296"/></linearGradient>`,
    )
    // The rectangle must stay first, since it covers the whole picture and would hide shapes drawn
    // before it.
    return [
      `<rect width="350" height="70" fill="${fill}"/>`,
      drawRing(p, 'pink', { x: 22, y: 54, size: 24, tilt: -20 }),
      drawCross(p, 'blue', { x: 54, y: 14, size: 10, tilt: 14 }),
      drawStar(p, 'yellow', { x: 326, y: 20, size: 18, tilt: 12 }),
      drawCross(p, 'mint', { x: 300, y: 58, size: 10, tilt: -10 }),
    ].join('')
  }),
  blurGradientBackground: createBlurredBackground(390, 390, [
    [135, 150, 135, palette.neonPink, 0.75],
    [258, 160, 132, palette.softBlue, 0.85],
    [196, 250, 140, palette.purple, 0.9],
    [196, 185, 110, '#ffffff', 0.7],
  ]),
  tovraSuccessPurchase: createPicture(240, 170, (p) =>
    [
      drawEmoji('party-popper', { x: 36, y: 116, size: 66 }),
      `<g transform="translate(240 0) scale(-1 1)">${drawEmoji('party-popper', { x: 36, y: 116, size: 66 })}</g>`,
      drawTotemAt({ species: 'kittysu', pose: 'wave' }, { x: 120, y: 86, size: 168 }),
      drawHeart(p, 'pink', { x: 58, y: 40, size: 12, tilt: -14 }),
      drawStar(p, 'yellow', { x: 184, y: 36, size: 13, tilt: 14 }),
    ].join(''),
  ),
  ...putInFolder('charity', {
    donationCompanyLabel: createIconPicture('hand-heart', [82, 46], palette.electricViolet),
    donationInfoStar: createPicture(26, 26, (p) => drawStar(p, 'yellow', { x: 13, y: 13, size: 12, tilt: 10 })),
    donationInfoStarsGroup: createPicture(72, 52, (p) =>
      [
        drawStar(p, 'yellow', { x: 26, y: 28, size: 20, tilt: -10 }),
        drawStar(p, 'pink', { x: 56, y: 16, size: 12, tilt: 16 }),
        drawStar(p, 'mint', { x: 56, y: 42, size: 8, tilt: -6 }),
      ].join(''),
    ),
    prideSupport: createPicture(141, 112, (p) => rainbowHeart(p, { x: 70, y: 58, size: 49, tilt: -8 })),
    prideThanks: createPicture(115, 70, (p) =>
      [
        rainbowHeart(p, { x: 80, y: 36, size: 25, tilt: 12 }),
        rainbowHeart(p, { x: 38, y: 36, size: 29, tilt: -10 }),
      ].join(''),
    ),
  }),
  ...putInFolder('valentines-day', {
    boostReward: createPicture(52, 64, () => drawBoostIcon({ x: 26, y: 32, size: 24 })),
    inviteReward: createPicture(61, 45, (p) => drawMessageIcon(p, { x: 30.5, y: 22, size: 21 })),
    superlikeReward: createPicture(54, 48, (p) => drawSuperlikeIcon(p, { x: 27, y: 24.5, size: 17 })),
    valentinesCoinsGiftGradient: createBlurredBackground(390, 350, [
      [195, 175, 175, palette.neonPink, 0.7],
      [135, 145, 125, palette.orange, 0.8],
      [255, 205, 125, palette.purple, 0.9],
      [195, 175, 95, palette.lemon, 0.8],
    ]),
  }),
  newEyeReward: createEmojiPicture('eyes', 95, 9),
  newOutfitReward: createEmojiPicture('top-hat', 95),
  newSkinReward: createEmojiPicture('t-shirt', 95, 10),
}
