/*
 * Builds a record of SVG pictures from hand-written paths, icons, emoji, clay shapes and totems. A
 * drawing callback returns one string of markup and, where it needs a gradient or a blur, gets a
 * reference to it from the painter. SVG paints in string order, so the order inside a joined array
 * decides which part covers which. Coordinates count from the top left corner, with y growing
 * downwards.
 */
import { palette } from '../../../src/resources/theme/palette'
import { drawBall, drawCross, drawCube, drawHeart, drawRing, drawSparkle, drawStar } from '../clay'
import { createEmojiPicture, createIconPicture, drawIcon, drawTotemAt } from '../icons'
import { createPicture, type Picture, type PicturesByName } from '../picture'

const { white, black } = palette

/**
 * Draws an icon for a sign-in provider, such as Apple. The icon looks like the application's other icons, not like the
 * provider's logo.
 */
const line = (path: string, colour: string): Picture =>
  createPicture(
    24,
    24,
    () =>
      `<path d="${path}" fill="none" stroke="${colour}" stroke-width="24" stroke-linecap="round" stroke-linejoin="round"/>`,
    { flat: true, view: '0 0 256 256' },
  )

/**
 * Two strokes in a 256-unit square. The first is closed with Z, and the second starts again at
 * 128,86 and stays open, so it ends at 164,30 as a loose stem.
 */
const APPLE =
  'M128,86 C108,70 84,68 66,82 C44,98 38,132 48,166 C56,196 74,220 96,220 C110,220 116,212 128,212 C140,212 146,220 160,220 C182,220 200,196 208,166 C218,132 212,98 190,82 C172,68 148,70 128,86Z M128,86 C126,60 138,40 164,30'
/**
 * The arc takes the long way round, anticlockwise from 188,68 to 214,128, which leaves a gap at
 * the upper right. The line then runs inwards to 136,128 as the bar.
 */
const RING = 'M188,68 A86,86 0 1,0 214,128 L136,128'

/**
 * The gradient runs over the full height, 0 to 64, while the square covers only 2 to 62. The end
 * colours therefore lie just outside the square.
 */
const social = (name: string, colours: [string, string]) =>
  createPicture(64, 64, (painter) =>
    [
      `<rect x="2" y="2" width="60" height="60" rx="20" fill="${painter.verticalGradient(colours, 0, 64)}"/>`,
      drawIcon(name, { x: 32, y: 32, size: 38, colour: white }),
    ].join(''),
  )

export const signInPictures: PicturesByName = {
  appleIcon: line(APPLE, white),
  googleIcon: line(RING, white),
  snapchatIcon: createIconPicture('ghost', 24, black),
  mailIcon: createIconPicture('envelope-simple', 24, white),
  errorIndicator: createIconPicture('warning-circle', 20, palette.neonPink, { filled: true }),
  resetPassword: createEmojiPicture('hourglass-done', 120),
  tovraQuizStart: createPicture(390, 470, (painter) => {
    // The discs share one centre, so their opacities build up inwards: 0.06 in the outer band,
    // about 0.14 in the middle one and about 0.22 inside radius 122. The largest is wider than the
    // picture and is cut off at the sides.
    const halo = (radius: number, opacity: number) =>
      `<circle cx="195" cy="237" r="${radius}" fill="#fff" fill-opacity="${opacity}"/>`
    // The halos come first to stay behind everything. Among the totems, the later ones overlap the
    // earlier ones.
    return [
      halo(232, 0.06),
      halo(178, 0.08),
      halo(122, 0.1),
      drawRing(painter, 'pink', { x: 44, y: 176, size: 34, tilt: -28 }, { flat: 70, thick: 34 }),
      drawCross(painter, 'blue', { x: 342, y: 166, size: 25, tilt: 14 }),
      drawCube(painter, 'mint', { x: 364, y: 274, size: 17, tilt: 12 }),
      drawBall(painter, 'orange', { x: 112, y: 130, size: 13 }),
      drawTotemAt({ species: 'emion' }, { x: 108, y: 226, size: 150, turn: -6 }),
      drawTotemAt({ species: 'lighy' }, { x: 284, y: 232, size: 150, turn: 6 }),
      drawTotemAt({ species: 'lally' }, { x: 80, y: 350, size: 176, turn: -3 }),
      drawTotemAt({ species: 'kittysu', pose: 'wave' }, { x: 195, y: 326, size: 232 }),
      drawTotemAt({ species: 'duchu' }, { x: 314, y: 356, size: 176, turn: 3 }),
      drawHeart(painter, 'pink', { x: 196, y: 146, size: 30, tilt: -8 }),
      drawStar(painter, 'yellow', { x: 262, y: 118, size: 15, tilt: 14 }),
      drawSparkle('#fff', { x: 150, y: 172, size: 9 }),
      drawSparkle('#fff', { x: 318, y: 116, size: 7 }),
      drawSparkle('#fff', { x: 30, y: 268, size: 8 }),
    ].join('')
  }),
  blurredTotem: createPicture(
    390,
    300,
    (painter) =>
      `<g filter="${painter.blur(9)}" opacity="0.75">${drawTotemAt({ species: 'kittysu' }, { x: 195, y: 148, size: 232 })}</g>`,
    { soft: true },
  ),
  triangleBlur: createPicture(
    390,
    844,
    (painter) => {
      // One blur serves all three triangles.
      const soft = painter.blur(46)
      // `points` holds bare corners. After the M, SVG reads the further pairs as lines, and Z
      // closes the shape.
      const triangle = (points: string, colour: string) =>
        `<path d="M${points}Z" fill="${colour}" fill-opacity="0.55" filter="${soft}"/>`
      // Several corners lie outside the 390 by 844 area, such as -40 and 900, so the colour runs
      // over the picture's edges.
      return [
        triangle('195,150 430,560 -40,560', palette.neonPink),
        triangle('-40,480 200,900 -120,900', palette.softBlue),
        triangle('420,420 480,860 200,860', palette.orange),
      ].join('')
    },
    { soft: true },
  ),
  instagramIcon: social('camera', ['#ff9a2a', '#fe0296']),
  tiktokIcon: social('music-notes', ['#464e70', '#020d3d']),
}
