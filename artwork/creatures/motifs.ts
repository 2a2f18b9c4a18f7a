/*
 * Makes the repeating patterns that lie over a totem's skin, and the small drawings used in them.
 * A pattern is a function that waits for a painter. When it is called, it adds an SVG pattern
 * element to that painter's definitions and returns a reference that works as a fill. The motif
 * drawings are plain SVG text centred near 0,0, so that createMotifPattern can move, turn and
 * scale them. The stripes, waves, squares, scales and flames build their own tile content instead.
 */
import type { Painter } from './painter'
import { getHeartPath, getOvalPath, getStarPath, movePath } from './paths'

/**
 * Taking the painter late lets patterns be shared constants, while the id still belongs to the
 * picture being drawn.
 */
export type SkinPattern = (painter: Painter) => string

/**
 * The tile is measured in the units of the drawing, not of the filled shape, so the pattern
 * continues unbroken across neighbouring parts. Content that reaches over the tile's edge is cut
 * off there.
 */
const tile = (width: number, height: number, content: string, transform = ''): SkinPattern => {
  return (painter) =>
    painter.define(
      (id) =>
        `<pattern id="${id}" patternUnits="userSpaceOnUse" width="${width}" height="${height}" patternTransform="${transform}">${content}</pattern>`,
    )
}

/**
 * The text in extra goes into the tag as it is, so it must consist of complete attributes.
 */
export const drawFilledPath = (path: string, fill: string, extra = '') => `<path d="${path}" fill="${fill}" ${extra}/>`
export const drawStrokedPath = (path: string, colour: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * The positions of small drawings in a tile, the part of a pattern that is repeated. Each drawing has to fit into the
 * tile.
 */
const SCATTER = [
  { x: 22, y: 24, size: 1, tilt: -14 },
  { x: 72, y: 18, size: 0.62, tilt: 20 },
  { x: 58, y: 62, size: 1.08, tilt: 10 },
  { x: 16, y: 76, size: 0.7, tilt: 32 },
]

/** Returns a pattern that repeats small drawings. Most drawings are about 30 units wide. Their centre is at 0,0. */
export const createMotifPattern = (motifs: string[], scale = 1): SkinPattern => {
  // The motifs take turns over the four places. With two motifs, the first gets places 0 and 2,
  // and the second gets 1 and 3. Motifs after the fourth are not drawn, and the list needs at
  // least one.
  const pieces = SCATTER.map(
    ({ x, y, size, tilt }, i) =>
      `<g transform="translate(${x} ${y}) rotate(${tilt}) scale(${size})">${motifs[i % motifs.length]}</g>`,
  )
  // The scale applies to the whole tile, gaps included, so 0.5 makes the pattern repeat every 47
  // units.
  return tile(94, 94, pieces.join(''), `translate(6 10) scale(${scale})`)
}

/**
 * Each stripe is half a unit too tall, so that the next one overlaps it and no thin gap shows.
 * Three colours with a width of 20 give a tile 60 high, with stripes at 0, 20 and 40 that are 20.5
 * tall.
 */
export const createStripePattern = (colours: string[], width: number, angle = 0): SkinPattern =>
  tile(
    100,
    width * colours.length,
    colours
      .map((colour, i) => `<rect y="${i * width}" width="100" height="${width + 0.5}" fill="${colour}"/>`)
      .join(''),
    `rotate(${angle})`,
  )

export const createWavePattern = (colours: string[], height: number, angle = 0): SkinPattern =>
  tile(
    80,
    height * colours.length,
    colours
      .map((colour, i) => {
        const y = (i + 0.5) * height
        return drawStrokedPath(`M-10,${y} Q10,${y - height * 0.7} 30,${y} T70,${y} T110,${y}`, colour, height * 0.42)
      })
      .join(''),
    `rotate(${angle})`,
  )

/** Returns a pattern of small squares, like the mirrors on a disco ball. */
export const createTilePattern = (colours: string[], size = 16): SkinPattern => {
  const cells = Array.from({ length: 36 }, (_, i) => {
    const [column, row] = [i % 6, Math.floor(i / 6)]
    // A fixed formula mixes the colours, so the result is the same each time. Column 2 and row 3
    // give 10 + 9 + 2 = 21, which is colour 1 in a list of four.
    const colour = colours[(column * 5 + row * 3 + ((column * row) % 4)) % colours.length]
    // One unit is left free on each side, so squares of size 16 are 14 wide and 2 apart. The
    // skin's paint shows through these gaps.
    return `<rect x="${column * size + 1}" y="${row * size + 1}" width="${size - 2}" height="${size - 2}" rx="2.5" fill="${colour}"/>`
  })
  return tile(size * 6, size * 6, cells.join(''), 'rotate(-4)')
}

/**
 * Each triple holds x, y and a colour number. The scales at x 0 and x 40 share colour 0, because
 * they are two halves of one scale across the seam. The second row is shifted by half a scale and
 * drawn later, so it overlaps the first.
 */
export const createFishScalePattern = (colours: string[]): SkinPattern =>
  tile(
    40,
    36,
    [
      [0, 0, 0],
      [20, 0, 1],
      [40, 0, 0],
      [10, 18, 2],
      [30, 18, 3],
    ]
      .map(([x = 0, y = 0, i = 0]) =>
        drawFilledPath(
          getOvalPath(x, y + 8, 11, 13),
          colours[i % colours.length] ?? '#fff',
          'stroke="#ffffff" stroke-opacity="0.35" stroke-width="1.5"',
        ),
      )
      .join(''),
  )

/**
 * One flame around 0,0, with its tip at y -26 and its flat base at y 60.
 */
const tongue = 'M-22,60 C-24,20 -6,16 -8,-26 C12,-6 22,24 18,60Z'
/** A pattern of flames that begin at the totem's feet, with sparks above them. */
export const flamePattern: SkinPattern = (painter) => {
  // The tongues are 40 apart in a tile 80 wide. With a shift of 0 they stand at -6, 34 and 74, so
  // the third is the first one again, one tile further, and fills the seam. The middle one is 14
  // higher.
  const row = (y: number, colour: string, scale: number, shift: number) =>
    [0, 1, 2]
      .map((i) => drawFilledPath(movePath(tongue, [shift + i * 40 - 6, y - (i % 2) * 14], scale), colour))
      .join('')
  const sparks = [
    [18, 150],
    [52, 118],
    [66, 190],
    [28, 214],
  ].map(([x = 0, y = 0]) => drawFilledPath(movePath('M0,8 C-7,4 -3,-3 1,-12 C7,-3 7,5 0,8Z', [x, y], 1.3), '#ffd34d'))
  // The tall orange row is at the back, and the smaller, paler rows cover its lower part.
  const fire = row(330, '#ff8a1e', 1.25, 0) + row(352, '#ffc531', 0.95, 20) + row(372, '#fff0a0', 0.6, 4)
  // The tile is as high as the whole drawing, so the fire appears once from top to bottom and
  // repeats sideways.
  return tile(80, 400, `${fire}<rect y="386" width="80" height="14" fill="#fff0a0"/>${sparks.join('')}`)(painter)
}

export const bubbleMotif = (colour: string) =>
  `<circle r="13" fill="${colour}" fill-opacity="0.35" stroke="#fff" stroke-opacity="0.85" stroke-width="2"/><ellipse cx="-4.5" cy="-5" rx="3.6" ry="2.4" fill="#fff" transform="rotate(-35 -4.5 -5)"/>`
/**
 * The stroke in the same colour rounds the star's points.
 */
export const starMotif = (colour: string) =>
  drawFilledPath(getStarPath(0, 0, 13, 5, 0.52), colour, `stroke="${colour}" stroke-width="3" stroke-linejoin="round"`)
export const sparkleMotif = (colour: string) =>
  drawFilledPath('M0,-15 Q2,-2 13,0 Q2,2 0,15 Q-2,2 -13,0 Q-2,-2 0,-15Z', colour)
export const heartMotif = (colour: string) => drawFilledPath(getHeartPath(0, 0, 12), colour)
export const dotMotif = (colour: string, radius = 8) => `<circle r="${radius}" fill="${colour}"/>`
export const blobMotif = (colour: string) =>
  drawFilledPath('M-14,-2 C-15,-13 0,-15 9,-10 C18,-5 15,9 5,12 C-6,15 -13,9 -14,-2Z', colour)
export const moonMotif = (colour: string) =>
  drawFilledPath('M5,-13 C-8,-12 -13,0 -6,9 C0,15 10,13 13,6 C2,9 -5,-3 5,-13Z', colour)
/**
 * The petals are one ellipse turned in steps of 60 degrees. The middle is drawn last and covers
 * their inner ends.
 */
export const flowerMotif = (petals: string, middle: string) =>
  [0, 60, 120, 180, 240, 300]
    .map((turn) => `<ellipse cx="0" cy="-9" rx="4.6" ry="7" fill="${petals}" transform="rotate(${turn})"/>`)
    .join('') + dotMotif(middle, 5)
export const batMotif = (colour: string) =>
  drawFilledPath(
    'M0,-4 L-3,-9 L-5,-4 C-9,-9 -16,-7 -19,0 C-14,-2 -12,1 -10,5 C-7,1 -3,3 0,9 C3,3 7,1 10,5 C12,1 14,-2 19,0 C16,-7 9,-9 5,-4 L3,-9Z',
    colour,
  )
export const boneMotif = (colour: string) =>
  `<g fill="${colour}"><rect x="-10" y="-3" width="20" height="6" rx="3"/><circle cx="-11" cy="-4" r="4.4"/><circle cx="-11" cy="4" r="4.4"/><circle cx="11" cy="-4" r="4.4"/><circle cx="11" cy="4" r="4.4"/></g>`
/**
 * The wedges lie on a pale disc that is 3 units smaller than the coloured one, which leaves a ring
 * of peel.
 */
export const citrusMotif = (colour: string) =>
  `<circle r="14" fill="${colour}"/><circle r="11" fill="#fff6d8"/>${[0, 60, 120, 180, 240, 300].map((turn) => `<path d="M-3.6,-9 Q0,-11 3.6,-9 L0,-2Z" fill="${colour}" transform="rotate(${turn})"/>`).join('')}`
export const atomMotif = (colour: string) =>
  `<g fill="none" stroke="${colour}" stroke-width="2.6"><ellipse rx="15" ry="5.5" transform="rotate(25)"/><ellipse rx="15" ry="5.5" transform="rotate(-65)"/></g>${dotMotif(colour, 4)}`
export const clockMotif = (colour: string) =>
  `<circle r="13" fill="#fff" stroke="${colour}" stroke-width="3.5"/>${drawStrokedPath('M0,-7 L0,0 L5,3', colour, 2.8)}`
export const treeMotif = (colour: string) =>
  `<rect x="-2" y="8" width="4" height="6" fill="#7a4a2a"/>${drawFilledPath('M0,-15 L11,9 L-11,9Z', colour, `stroke="${colour}" stroke-width="3" stroke-linejoin="round"`)}`
export const diamondMotif = (colour: string) =>
  drawFilledPath('M0,-12 L8,0 L0,12 L-8,0Z', colour) + dotMotif('#fff4d6', 2.6)
/**
 * Finished SVG text, not a function, as its colours are fixed. The arcs share one centre and have
 * radii of 14, 10.6, 7.2 and 3.8. Their lines are 3.6 wide for a step of 3.4, so they touch
 * without gaps.
 */
export const rainbowMotif = ['#ff5470', '#ffb02e', '#3ddc84', '#3fa9ff']
  .map((colour, i) =>
    drawStrokedPath(`M${-14 + i * 3.4},8 A${14 - i * 3.4},${14 - i * 3.4} 0 0 1 ${14 - i * 3.4},8`, colour, 3.6),
  )
  .join('')
/**
 * Returns four drawings, one for each place in a motif tile.
 */
export const tattooMotifs = (colour: string) => [
  drawStrokedPath('M0,-10 L0,11 M-11,2 Q-8,12 0,12 Q8,12 11,2 M-5,-5 L5,-5', colour, 2.6),
  drawStrokedPath(getHeartPath(0, 0, 11), colour, 2.6),
  drawStrokedPath(getStarPath(0, 0, 12), colour, 2.4),
  drawStrokedPath('M4,-13 L-6,2 L5,1 L-3,13', colour, 2.8),
]
