/*
 * Defines the pictures for the contacts, and a helper that hangs coloured lamps on a curved wire.
 * The helper turns six numbers into a curve, places the lamps at even steps of the curve's
 * parameter and draws them over the wire. The account pictures import it too, so a change to it
 * also alters their lamps.
 */
import { palette } from '../../../src/resources/theme/palette'
import { drawSparkle, drawStar } from '../clay'
import { createEmojiPicture, createIconPicture } from '../icons'
import { createPicture, type PicturesByName } from '../picture'

const { white } = palette
const BULBS = ['#ff3f8e', '#ffd23c', '#2fe0b4', '#4b8dff', '#ff8a1e']

/** Draws coloured lamps along a curve. The second of the three points is the control point of the curve. */
export const createColouredLampsPicture = (
  width: number,
  height: number,
  [x1, y1, x2, y2, x3, y3]: number[],
  lamps: number,
  first = 0,
) =>
  createPicture(width, height, (painter) => {
    // Gives one coordinate of the quadratic curve at `t`, from 0 at the start to 1 at the end. For
    // `lights1`, x at 0.5 is 0.25 * 3 + 0.5 * 14 + 0.25 * 61 = 23.
    const at = (t: number, a = 0, b = 0, c = 0) => (1 - t) ** 2 * a + 2 * t * (1 - t) * b + t ** 2 * c
    const shine = painter.blur(2.2)
    const bulbs = Array.from({ length: lamps }, (_, i) => {
      // The half step keeps lamps off the ends of the wire: five lamps sit at 0.1, 0.3, 0.5, 0.7
      // and 0.9.
      const t = (i + 0.5) / lamps
      // The lamp's centre hangs 4.5 below the wire, so its cap, from 5.6 to 2.6 above the centre,
      // covers the wire.
      const [x, y] = [at(t, x1, x2, x3), at(t, y1, y2, y3) + 4.5]
      // The colours repeat after five. With `first` at 2, the fourth lamp has index (3 + 2) % 5 =
      // 0.
      const colour = BULBS[(i + first) % BULBS.length]
      return [
        `<circle cx="${x}" cy="${y}" r="5.5" fill="${colour}" fill-opacity="0.5" filter="${shine}"/>`,
        `<rect x="${x - 1.5}" y="${y - 5.6}" width="3" height="3" rx="0.8" fill="#4b2a8c"/>`,
        `<ellipse cx="${x}" cy="${y}" rx="3" ry="3.8" fill="${colour}"/><ellipse cx="${x - 1}" cy="${y - 1.3}" rx="0.9" ry="1.2" fill="#fff" fill-opacity="0.9"/>`,
      ].join('')
    })
    return `<path d="M${x1},${y1} Q${x2},${y2} ${x3},${y3}" fill="none" stroke="#4b2a8c" stroke-width="1.4" stroke-linecap="round"/>${bulbs.join('')}`
  })

export const contactsPictures: PicturesByName = {
  pinkHeartFilled: createIconPicture('heart', 28, white, { filled: true }),
  heartOutline: createIconPicture('heart', 28, white),
  chatOutline: createIconPicture('chat-circle-dots', 28, white),
  checkIconRounded: createIconPicture('check-circle', 28, white),
  newStarsIcon: createPicture(130, 137, (p) =>
    [
      drawStar(p, 'orange', { x: 98, y: 42, size: 22, tilt: 18 }),
      drawStar(p, 'pink', { x: 30, y: 108, size: 18, tilt: -16 }),
      drawStar(p, 'yellow', { x: 60, y: 68, size: 48, tilt: -8 }),
      '<g fill="#5a2a00"><ellipse cx="49" cy="66" rx="4" ry="5.6"/><ellipse cx="71" cy="63" rx="4" ry="5.6"/></g>',
      '<path d="M54,76 Q62,83 69,74" fill="none" stroke="#5a2a00" stroke-width="3.2" stroke-linecap="round"/>',
      drawSparkle('#ffc400', { x: 108, y: 92, size: 11 }),
      drawSparkle('#ffc400', { x: 18, y: 26, size: 8 }),
    ].join(''),
  ),
  bell: createEmojiPicture('bell', 22),
  lights1: createColouredLampsPicture(64, 34, [3, 22, 14, 4, 61, 4], 5),
  lights2: createColouredLampsPicture(34, 52, [22, 3, 2, 24, 26, 44], 4, 2),
  lights3: createColouredLampsPicture(60, 32, [3, 4, 46, 4, 56, 22], 5, 1),
  lights4: createColouredLampsPicture(64, 34, [3, 20, 40, 26, 61, 4], 5, 3),
}
