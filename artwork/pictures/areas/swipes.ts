/*
 * Collects the SVG pictures for cards, likes, matches, banners and zodiac signs in one record.
 * Small helpers produce the families of pictures that differ only in colour, icon or scene, and
 * the record calls them with the details. Where a picture needs gradients, clips or blurs, its
 * callback gets them from the painter and puts the returned values into the markup. Groups that
 * belong in a folder pass through `putInFolder` before they are spread into the record, while the
 * zodiac signs stay together as a nested record under one key.
 */
import { palette } from '../../../src/resources/theme/palette'
import { getOvalPath } from '../../creatures/paths'
import {
  drawBall,
  drawCross,
  drawCube,
  drawHeart,
  drawRing,
  drawShadedShape,
  drawSparkle,
  drawStar,
  type ShapeColour,
} from '../clay'
import { drawLikeIcon, drawLogo, drawMessageIcon, drawRoundButton, drawSuperlikeIcon } from '../emblems'
import { createEmojiPicture, createIconPicture, drawEmoji, drawIcon, drawTotemAt, getZodiacPaths } from '../icons'
import { photoHintPictures } from '../photo-hint-pictures'
import { createPicture, type Picture, type PicturesByName, putInFolder } from '../picture'

const { white } = palette

/**
 * Makes a see-through disc in one colour. The middle stays pale because the fill has an opacity of
 * 0.45, and the blurred strokes near the edge give it thickness.
 */
const glass = (colour: string) =>
  createPicture(84, 84, (painter) => {
    // The same path is the fill, the clip and both strokes, so they can't drift apart. Its radius
    // of 39 leaves 3 units free on each side of the 84-unit picture.
    const disc = getOvalPath(42, 42, 39, 39)
    // This wide blur is for the coloured edge. The white reflection uses a narrower blur of 2 and
    // so looks sharper.
    const soft = painter.blur(5)
    // A stroke lies half on each side of its path, so the clip keeps only the inner 10 of the 20
    // units. The white stroke is moved by 5 and 8 inside the clipped group. Its upper left part
    // then falls inside the disc and shows, while its lower right part falls outside and
    // disappears. The small oval comes after the group, so it is neither clipped nor blurred.
    return [
      `<path d="${disc}" fill="${colour}" fill-opacity="0.45"/>`,
      `<g clip-path="${painter.clip(disc)}">`,
      `<path d="${disc}" fill="none" stroke="${colour}" stroke-width="20" filter="${soft}"/>`,
      `<path d="${disc}" transform="translate(5 8)" fill="none" stroke="#fff" stroke-opacity="0.8" stroke-width="7" filter="${painter.blur(2)}"/>`,
      '</g>',
      `<path d="${getOvalPath(27, 22, 9, 4.5, -35)}" fill="#fff" fill-opacity="0.9"/>`,
    ].join('')
  })

/** One of the three pictures that explain the perfect match, a match with a time limit. */
const step = (scene: string) =>
  `<rect x="1" y="1" width="289" height="115" rx="24" fill="#fff" fill-opacity="0.2" stroke="#fff" stroke-opacity="0.35" stroke-width="2"/>${scene}`

/**
 * Draws an emoji on a white disc. Both use the same centre, in the coordinates of the banner, and
 * the emoji size of 32 leaves a white margin inside the 46-unit disc.
 */
const interest = (name: string, x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="23" fill="#fff"/>${drawEmoji(name, { x, y, size: 32 })}`

/** The colours of the four elements: fire, earth, air and water. Each zodiac sign belongs to one element. */
const fire: [string, string] = ['#ff7ac2', '#fe0296']
/**
 * In each pair, the first colour is for the upper end of the gradient and the second for the lower
 * end.
 */
const earth: [string, string] = ['#46f076', '#0fae6a']
const air: [string, string] = ['#ffbe4d', '#fe7a10']
const water: [string, string] = ['#7dc4ff', '#4b63ff']
/**
 * The key does two jobs: `getZodiacPaths` looks up the drawing by it, and it becomes the name in
 * `ZodiacImages`. A new key therefore needs paths under the same name. Three signs share each pair
 * of colours.
 */
const signs: Record<string, [string, string]> = {
  aries: fire,
  taurus: earth,
  gemini: air,
  cancer: water,
  leo: fire,
  virgo: earth,
  libra: air,
  scorpio: water,
  sagittarius: fire,
  capricorn: earth,
  aquarius: air,
  pisces: water,
}
/**
 * Draws the sign in a view of 28 by 28 units, which is shown at 120 by 120. One unit is therefore
 * about 4.3 units of the final picture, and the stroke of 0.9 becomes nearly 4.
 */
const sign = (name: string, colours: [string, string]): Picture =>
  createPicture(
    120,
    120,
    (painter) => {
      // The limits 4 and 28 are in view units, not in the 120 units of the picture. With 120 here,
      // the sign would show little more than the first colour.
      const paint = painter.verticalGradient(colours, 4, 28)
      // A sign can consist of several paths. They take their fill and stroke from the group around
      // them, so they need no attributes of their own.
      const paths = getZodiacPaths(name).map((path) => `<path d="${path}"/>`)
      return `<g fill="${paint}" stroke="${paint}" stroke-width="0.9" stroke-linejoin="round">${paths.join('')}</g>`
    },
    { view: '2.3 2.1 28 28', folder: 'zodiacs' },
  )

/** An icon that marks a photo as a good or a bad example. The white border separates the icon from the photo. */
const verdict = (colour: ShapeColour, name: string) =>
  createPicture(
    28,
    28,
    (p) =>
      `<circle cx="14" cy="14" r="14" fill="#fff"/>${drawRoundButton(p, colour, name, { x: 14, y: 14, size: 12 }, false)}`,
  )

/**
 * Order matters where parts are spread in: if two entries have the same name, the later one wins.
 * An entry of `photoHintPictures` would thus replace one above it, but not `iconOk` or `iconClose`
 * below it. The spiral consists of four rings, each 16 units to the right of the last one and 12
 * higher, from 26,66 to 74,30. Later rings cover earlier ones.
 */
export const swipesPictures: PicturesByName = {
  filterIcon: createIconPicture('sliders-horizontal', 24, white),
  whiteHeart: createPicture(150, 150, (p) => drawHeart(p, 'white', { x: 75, y: 78, size: 70 })),
  appreciateIcon: createPicture(110, 84, () => drawEmoji('heart-hands', { x: 55, y: 32, size: 110 })),
  profileChat: createPicture(120, 120, (p) => drawMessageIcon(p, { x: 60, y: 60, size: 46 })),
  profileLike: createPicture(60, 60, (p) => drawLikeIcon(p, { x: 30, y: 31, size: 19 })),
  profileSuperlike: createPicture(60, 60, (p) => drawSuperlikeIcon(p, { x: 30, y: 31, size: 19 })),
  superHeartIcon: createPicture(58, 52, (p) => {
    const spot = { x: 28, y: 27, size: 23 }
    return [
      drawHeart(p, 'violet', spot),
      drawSparkle('#ffc400', { x: 48, y: 9, size: 9 }),
      drawSparkle('#ffc400', { x: 8, y: 44, size: 7 }),
    ].join('')
  }),
  sendIcon: createIconPicture('paper-plane-right', 24, white),
  cardsIconWhite: createIconPicture('cards', 32, white),
  tovraIconWhite: createPicture(32, 32, () => drawLogo(white, { x: 16, y: 16.2, size: 14 }), { flat: true }),
  newStarsBannerBackground: createPicture(192, 78, (p) => {
    // `define` passes an id to the callback, and its result goes into `fill`. The markup must use
    // exactly this id. The gradient's coordinates are fractions of the painted shape, so 0,0 to
    // 1,1 runs from corner to corner of the banner.
    const fill = p.define(
      (id) =>
        `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#fe0296"/><stop offset="1" stop-color="#883fff"/></linearGradient>`,
    )
    // The stars come after the banner because they overlap its corners. The left one starts at
    // about x 3, while the banner starts at x 6.
    return [
      `<rect x="6" y="5" width="180" height="68" rx="24" fill="${fill}" stroke="#fff" stroke-width="3"/>`,
      drawStar(p, 'yellow', { x: 17, y: 17, size: 14, tilt: -14 }),
      drawStar(p, 'yellow', { x: 176, y: 60, size: 14, tilt: 12 }),
      drawSparkle('#fff', { x: 168, y: 18, size: 6 }),
      drawSparkle('#fff', { x: 24, y: 60, size: 5 }),
    ].join('')
  }),
  xxShapes: createPicture(150, 100, (p) =>
    [
      drawCross(p, 'pink', { x: 26, y: 34, size: 20, tilt: -14 }),
      drawCross(p, 'violet', { x: 66, y: 66, size: 14, tilt: 16 }),
      drawRing(p, 'mint', { x: 108, y: 24, size: 15, tilt: -20 }),
      drawBall(p, 'blue', { x: 130, y: 74, size: 8 }),
      drawBall(p, 'pink', { x: 72, y: 14, size: 6 }),
    ].join(''),
  ),
  orangeShapes: createPicture(180, 110, (p) =>
    [
      drawCross(p, 'orange', { x: 150, y: 70, size: 20, tilt: 14 }),
      drawCross(p, 'yellow', { x: 104, y: 28, size: 13, tilt: -12 }),
      drawRing(p, 'pink', { x: 42, y: 34, size: 17, tilt: 22 }),
      drawBall(p, 'yellow', { x: 84, y: 84, size: 9 }),
      drawBall(p, 'orange', { x: 154, y: 20, size: 6 }),
    ].join(''),
  ),
  ...putInFolder('valentines-day', {
    valentinesProfileButtonBackground: createPicture(92, 92, (p) =>
      drawShadedShape(p, getOvalPath(0, 0, 100), 'white', { x: 46, y: 46, size: 45 }, 0.16),
    ),
    valentinesGradientFill: createPicture(92, 92, (p) => {
      // From 0.1,0 to 0.9,1, the gradient leans a little less than one from corner to corner. The
      // numbers are fractions of the circle's box, so they hold for another radius too.
      const fill = p.define(
        (id) =>
          `<linearGradient id="${id}" x1="0.1" y1="0" x2="0.9" y2="1"><stop offset="0" stop-color="#ff9a2a"/><stop offset="1" stop-color="#fe0296"/></linearGradient>`,
      )
      // A radius of 45 around 46 leaves 1 unit free on every side of the 92-unit picture.
      return `<circle cx="46" cy="46" r="45" fill="${fill}"/>`
    }),
  }),
  ...putInFolder('perfet-match', {
    perfectMatchBall: createPicture(60, 60, (p) => drawBall(p, 'pink', { x: 30, y: 30, size: 29 })),
    perfectMatchHeart: createPicture(84, 80, (p) => drawHeart(p, 'pink', { x: 42, y: 41, size: 39, tilt: -12 })),
    perfectMatchCube: createPicture(74, 80, (p) => drawCube(p, 'mint', { x: 37, y: 40, size: 35, tilt: 14 })),
    perfectMatchSpiral: createPicture(100, 96, (p) =>
      [0, 1, 2, 3]
        .map((i) =>
          drawRing(p, 'yellow', { x: 26 + i * 16, y: 66 - i * 12, size: 27, tilt: 54 }, { flat: 56, thick: 34 }),
        )
        .join(''),
    ),
    perfectMatchGlassVioletSource: glass('#a368ff'),
    perfectMatchGlassBlueSource: glass('#5b9bff'),
    perfectMatchStar: createPicture(76, 74, (p) => drawStar(p, 'yellow', { x: 38, y: 37, size: 35, tilt: 12 })),
    perfectMatchBannerDesc1: createPicture(291, 117, () =>
      step(
        [
          drawTotemAt({ species: 'kittysu' }, { x: 54, y: 58, size: 104 }),
          interest('headphone', 126, 42),
          interest('pizza', 170, 76),
          interest('soccer-ball', 212, 40),
          interest('books', 254, 74),
        ].join(''),
      ),
    ),
    perfectMatchBannerDesc2: createPicture(291, 117, (p) =>
      step(
        [
          drawTotemAt({ species: 'lally' }, { x: 54, y: 58, size: 98 }),
          drawTotemAt({ species: 'ex-el' }, { x: 237, y: 58, size: 98 }),
          `<path d="M104,60 L188,60" stroke="#fff" stroke-width="4" stroke-dasharray="0.1 11" stroke-linecap="round"/>`,
          `<circle cx="146" cy="59" r="25" fill="#fff"/>`,
          drawIcon('magnifying-glass', { x: 146, y: 59, size: 34, colour: palette.electricViolet }),
          drawSparkle('#fff', { x: 146, y: 18, size: 7 }),
        ].join('') + drawBall(p, 'yellow', { x: 106, y: 96, size: 5 }),
      ),
    ),
    perfectMatchBannerDesc3: createPicture(291, 117, (p) =>
      step(
        [
          drawTotemAt({ species: 'kittysu' }, { x: 98, y: 60, size: 108, turn: 5 }),
          drawTotemAt({ species: 'lighy' }, { x: 193, y: 60, size: 108, turn: -5 }),
          drawHeart(p, 'pink', { x: 146, y: 30, size: 19 }),
          drawHeart(p, 'pink', { x: 36, y: 40, size: 10, tilt: -14 }),
          drawHeart(p, 'violet', { x: 254, y: 40, size: 10, tilt: 14 }),
          drawSparkle('#fff', { x: 30, y: 80, size: 7 }),
          drawSparkle('#fff', { x: 262, y: 80, size: 7 }),
        ].join(''),
      ),
    ),
    perfectMatchWand: createEmojiPicture('magic-wand', 92),
  }),
  plusIconWhite: createIconPicture('plus', 14, white, { size: 18 }),
  ...photoHintPictures,
  iconOk: verdict('green', 'check'),
  iconClose: verdict('pink', 'x'),
  ZodiacImages: Object.fromEntries(Object.entries(signs).map(([name, colours]) => [name, sign(name, colours)])),
}
