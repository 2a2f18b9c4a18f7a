import { palette } from '../../../src/resources/theme/palette'
import { getOvalPath } from '../../creatures/paths'
import {
  drawBall,
  drawCross,
  drawCube,
  drawCylinder,
  drawDots,
  drawHeart,
  drawOutline,
  drawRing,
  drawSparkle,
  drawSpeechBubble,
  drawStar,
  shapeOutlinePaths,
  transformPath,
} from '../clay'
import { drawMedal, medalPath } from '../emblems'
import { createEmojiPicture, drawEmoji, drawIcon, drawTotemAt } from '../icons'
import { createBlurredBackground, createPicture, type PicturesByName, putInFolder } from '../picture'

const RAINBOW = ['#fe0296', '#fe8210', '#ffd23c', '#24e07a', '#48c8fc', '#8f4bff']

/**
 * Builds the ring from strokes on circles that share the centre 37.5, 37.5: first the coloured
 * band, then a dark shade and a white shine on top. The shade and the shine are blurred and moved
 * slightly up and left, which makes the flat band look round.
 */
const colourRing = createPicture(75, 75, (painter) => {
  const spot = { x: 37.5, y: 37.5, size: 35 }
  const colours = painter.define((id) => {
    // Dividing by the number of colours minus one puts the first colour at 0 and the last at 1.
    // The six colours lie at 0, 0.2, 0.4, 0.6, 0.8 and 1. A list with a single colour would divide
    // by zero.
    const stops = RAINBOW.map((colour, i) => `<stop offset="${i / (RAINBOW.length - 1)}" stop-color="${colour}"/>`)
    return `<linearGradient id="${id}" x1="0" y1="0.1" x2="1" y2="0.9">${stops.join('')}</linearGradient>`
  })
  // Draws a circle with a stroke and no fill, so `radius` is the middle of the band. The main
  // band, with radius 27 and width 15, reaches from 19.5 to 34.5. `extra` takes further attributes
  // as plain text.
  const tube = (radius: number, stroke: string, width: number, extra = '') =>
    `<circle cx="37.5" cy="37.5" r="${radius}" fill="none" stroke="${stroke}" stroke-width="${width}" ${extra}/>`
  // The dark shade reaches a radius of 35 even before it is blurred and moved, which is past the
  // band's edge at 34.5. The clip stops it from leaving a dirty rim outside the ring.
  const edge = painter.clip(`${transformPath(getOvalPath(0, 0, 100), spot)}`)
  return [
    tube(27, colours, 15),
    `<g clip-path="${edge}">`,
    tube(33, '#35106e', 4, `stroke-opacity="0.35" filter="${painter.blur(2)}" transform="translate(-1 -1.5)"`),
    tube(26, '#ffffff', 3.4, `stroke-opacity="0.55" filter="${painter.blur(1.2)}" transform="translate(-1 -1.6)"`),
    '</g>',
  ].join('')
})

/**
 * Makes five waves that spread apart from left to right: their starts are 11 apart and their ends
 * 13. The first runs from height 14 to 6, the last from 58 to 58. They begin at -10 and end at
 * 360, so the edges of the 350 wide picture cut them and no line end is visible.
 */
const LINES = [0, 1, 2, 3, 4].map((i) => `M-10,${14 + i * 11} C90,${-12 + i * 14} 190,${52 + i * 5} 360,${6 + i * 13}`)

/**
 * The name selects the icon and also its colour: the ghost is black because its disc is pale
 * yellow, and the other icons are white. A new button with a pale disc needs the same exception.
 */
const share = (name: string, colours: [string, string]) =>
  createPicture(55, 55, (painter) =>
    [
      `<circle cx="27.5" cy="27.5" r="27" fill="${painter.verticalGradient(colours, 0, 55)}"/>`,
      drawIcon(name, { x: 27.5, y: 27.5, size: 31, colour: name === 'ghost' ? palette.black : palette.white }),
    ].join(''),
  )

/**
 * The colour decides the sign as well: violet gets a heart and orange a star. Another colour in
 * the type would get the star too, unless the condition below is extended.
 */
const emblem = (colour: 'violet' | 'orange', orbit: 'mint' | 'yellow') =>
  createPicture(120, 100, (painter) => {
    const centre = { x: 60, y: 50, size: 39 }
    // The heart and the star replace this y with 44 and 43, so that each looks centred on the
    // medal in spite of its shape.
    const sign = { x: 60, y: 50, size: 20 }
    // Covers the part of the picture in front of the medal. Its upper edge falls from 44 to 60 and
    // so passes 52 in the middle, the height of the belt's centre. The slope is close to the
    // belt's tilt of 9 degrees. If the belt moves or tilts, this edge must follow, or the front
    // and back halves will not meet at the sides.
    const front = painter.clip('M0,44 L120,60 L120,100 L0,100Z')
    // A function, because the belt is drawn twice. Both calls use the same numbers, so the front
    // half lies exactly on the belt behind it.
    const belt = () => drawRing(painter, orbit, { x: 60, y: 52, size: 58, tilt: 9 }, { flat: 36, thick: 13 })
    // The order creates the depth: the whole belt, then the medal and its sign over it, then the
    // front half of the belt over both.
    return [
      belt(),
      drawOutline(medalPath, centre, 0.16),
      drawMedal(painter, colour, centre),
      colour === 'violet'
        ? drawHeart(painter, 'white', { ...sign, y: 44 })
        : drawStar(painter, 'white', { ...sign, y: 43 }),
      `<g clip-path="${front}">${belt()}</g>`,
    ].join('')
  })

/**
 * The social pictures are spread, so they are direct entries and must not share a key with another
 * picture here. The lines of `whiteLines` fade from an opacity of 0.5 for the first to 0.18 for
 * the fifth; a seventh line would fall to 0.02.
 */
export const quizPictures: PicturesByName = {
  whiteGradient: createBlurredBackground(260, 260, [[130, 130, 130, '#ffffff', 0.6]]),
  whiteGradientLarge: createBlurredBackground(390, 390, [[195, 195, 195, '#ffffff', 0.6]]),
  pinkRing: createPicture(110, 100, (p) =>
    drawRing(p, 'pink', { x: 55, y: 50, size: 50, tilt: -20 }, { flat: 84, thick: 38 }),
  ),
  pinkRings: createPicture(160, 130, (p) =>
    [
      drawRing(p, 'pink', { x: 104, y: 52, size: 48, tilt: 24 }, { flat: 80, thick: 32 }),
      drawRing(p, 'pink', { x: 50, y: 84, size: 42, tilt: -24 }, { flat: 80, thick: 32 }),
    ].join(''),
  ),
  pinkRingFilled: createPicture(120, 110, (p) =>
    [
      drawRing(p, 'pink', { x: 60, y: 55, size: 56, tilt: -16 }, { flat: 88, thick: 28 }),
      drawBall(p, 'yellow', { x: 60, y: 55, size: 26 }),
    ].join(''),
  ),
  pinkX: createPicture(55, 55, (p) => drawCross(p, 'pink', { x: 27.5, y: 27.5, size: 27 })),
  blueX: createPicture(47, 54, (p) => drawCross(p, 'blue', { x: 23.5, y: 27, size: 23, tilt: 12 })),
  pinkXs: createPicture(130, 120, (p) =>
    [
      drawCross(p, 'pink', { x: 42, y: 44, size: 38, tilt: -10 }),
      drawCross(p, 'pink', { x: 104, y: 64, size: 23, tilt: 18 }),
      drawCross(p, 'pink', { x: 58, y: 102, size: 16, tilt: 6 }),
    ].join(''),
  ),
  cube: createPicture(120, 130, (p) => drawCube(p, 'mint', { x: 60, y: 65, size: 58, tilt: 14 })),
  threeCubes: createPicture(180, 150, (p) =>
    [
      drawCube(p, 'blue', { x: 62, y: 58, size: 50, tilt: -8 }),
      drawCube(p, 'pink', { x: 140, y: 88, size: 36, tilt: 14 }),
      drawCube(p, 'yellow', { x: 70, y: 128, size: 20, tilt: 20 }),
    ].join(''),
  ),
  cubesWithRing: createPicture(190, 160, (p) =>
    [
      drawRing(p, 'pink', { x: 116, y: 70, size: 66, tilt: -22 }, { flat: 62, thick: 22 }),
      drawCube(p, 'violet', { x: 60, y: 96, size: 50, tilt: 10 }),
      drawCube(p, 'mint', { x: 148, y: 118, size: 28, tilt: -14 }),
    ].join(''),
  ),
  sphere: createPicture(180, 180, (p) => drawBall(p, 'violet', { x: 90, y: 90, size: 88 })),
  brainIcon: createEmojiPicture('brain', 60),
  pinkHeartIcon: createPicture(58, 52, (p) => drawHeart(p, 'pink', { x: 29, y: 27, size: 28 })),
  likeArm: createEmojiPicture('thumbs-up', 60),
  figure: createPicture(260, 260, (p) => {
    // The same method as in `emblem`: the hoop is drawn whole behind the totem and once more,
    // clipped, in front of it.
    const hoop = () => drawRing(p, 'pink', { x: 130, y: 160, size: 120, tilt: -10 }, { flat: 36, thick: 12 })
    // The edge rises from 180 to 136 and passes 158 in the middle, near the hoop's centre at 160
    // and with nearly the same tilt. It has to change together with the hoop.
    const front = p.clip('M0,180 L260,136 L260,260 L0,260Z')
    return [
      hoop(),
      drawTotemAt({ species: 'emion' }, { x: 130, y: 130, size: 250 }),
      `<g clip-path="${front}">${hoop()}</g>`,
      drawBall(p, 'yellow', { x: 30, y: 84, size: 15 }),
      drawCross(p, 'blue', { x: 226, y: 66, size: 18, tilt: 10 }),
    ].join('')
  }),
  hands: createPicture(160, 140, (p) =>
    [
      drawEmoji('raising-hands', { x: 80, y: 82, size: 124 }),
      drawHeart(p, 'pink', { x: 80, y: 18, size: 16, tilt: -8 }),
    ].join(''),
  ),
  whiteRing: createPicture(34, 29, (p) =>
    drawRing(p, 'white', { x: 17, y: 14.5, size: 16.5 }, { flat: 84, thick: 38 }),
  ),
  purpleCylinder: createPicture(90, 100, (p) => drawCylinder(p, 'violet', { x: 45, y: 48, size: 54 })),
  colorRing: colourRing,
  whiteLines: createPicture(350, 76, () =>
    LINES.map(
      (path, i) => `<path d="${path}" fill="none" stroke="#fff" stroke-opacity="${0.5 - i * 0.08}" stroke-width="2"/>`,
    ).join(''),
  ),
  signUpIcons: createPicture(150, 320, (p) =>
    [
      drawOutline(shapeOutlinePaths.heart, { x: 92, y: 48, size: 36, tilt: 10 }),
      drawHeart(p, 'pink', { x: 92, y: 48, size: 36, tilt: 10 }),
      drawOutline(shapeOutlinePaths.bubble, { x: 60, y: 134, size: 44, tilt: -6 }),
      drawSpeechBubble(p, 'blue', { x: 60, y: 134, size: 44, tilt: -6 }),
      drawDots('#fff', { x: 60, y: 134, size: 44 }),
      drawOutline(shapeOutlinePaths.star, { x: 106, y: 214, size: 36, tilt: 12 }),
      drawStar(p, 'yellow', { x: 106, y: 214, size: 36, tilt: 12 }),
      drawCube(p, 'mint', { x: 50, y: 280, size: 30, tilt: -10 }),
      drawSparkle('#fff', { x: 24, y: 72, size: 9 }),
      drawSparkle('#fff', { x: 130, y: 146, size: 8 }),
    ].join(''),
  ),
  ...putInFolder('social', {
    socialSave: share('download-simple', ['#a368ff', '#7a2ff2']),
    socialMessendger: share('chat-circle-dots', ['#b06bff', '#3a5bff']),
    socialSnapchat: share('ghost', ['#fffc8a', '#fff000']),
    socialTwitter: share('bird', ['#7dd3ff', '#2b9bf0']),
    socialFacebook: share('thumbs-up', ['#7d95ff', '#2f55e8']),
  }),
  hiddentDescriptionPlaceholder: createPicture(342, 111, (painter) => {
    // Each number is the width of a word with the gap of 8 after it. The longest row adds up to
    // 322, so its last bar ends at 6 + 322 - 8 = 320, inside the width of 342. Five rows end at 8
    // + 4 * 21 + 11 = 103 of 111; a sixth would not fit.
    const words = [
      [66, 118, 58, 80],
      [104, 70, 136],
      [52, 150, 84],
      [120, 92, 60],
      [90, 64],
    ]
    // One filter is defined before the loops and shared by all the bars.
    const soft = painter.blur(2.6)
    return words
      .map((row, line) => {
        // Starts again at the left margin for each row.
        let x = 6
        return row
          .map((width) => {
            const word = `<rect x="${x}" y="${8 + line * 21}" width="${width - 8}" height="11" rx="5.5" fill="${palette.mauve}" fill-opacity="0.75" filter="${soft}"/>`
            // Must follow the building of `word`, which needs the old position. The bars of the
            // first row start at 6, 72, 190 and 248.
            x += width
            return word
          })
          .join('')
      })
      .join('')
  }),
  hiddentTotemLock: createEmojiPicture('locked', 96),
  purpleLevelEmblem: emblem('violet', 'mint'),
  orangeLevelEmblem: emblem('orange', 'yellow'),
}
