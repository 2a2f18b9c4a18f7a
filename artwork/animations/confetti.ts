import {
  createAnimatedLottieValue,
  createLottieAnimation,
  createPictureAsset,
  createPictureLayer,
  createStaticLottieValue,
} from './lottie'
import { drawHeartPicture, drawStarPicture, renderEmbeddedPicture } from './pictures'

const COLOURS = ['#fe0296', '#ffe94a', '#48fcd1', '#577af7', '#fe8210', '#46f076', '#a368ff']
const SIDE = 32

const scrap = (path: string, colour: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><path d="${path}" fill="${colour}" stroke="${colour}" stroke-width="3" stroke-linejoin="round"/></svg>`
const SCRAPS = [
  'M5,9 L27,5 L29,22 L7,27Z',
  'M16,4 L29,27 L4,25Z',
  'M4,20 C9,6 14,6 16,15 C18,25 24,24 28,10 L28,15 C25,29 17,29 14,20 C12,13 9,15 7,24Z',
  'M16,5 C23,5 28,10 28,16 C28,23 23,28 16,28 C10,28 5,23 5,16 C5,10 10,5 16,5Z',
]

const drawPieces = () => [
  ...Array.from({ length: 13 }, (_, i) => ({
    svg: scrap(SCRAPS[i % SCRAPS.length] ?? '', COLOURS[i % COLOURS.length] ?? ''),
    width: SIDE,
    height: SIDE,
  })),
  { svg: drawStarPicture(45, '#ffe94a'), width: 45, height: 45 },
  { svg: drawStarPicture(45, '#48fcd1'), width: 45, height: 45 },
  { svg: drawHeartPicture(75, 76), width: 75, height: 76 },
]

const PIECES = 32
/** Returns a random-looking number, at least 0 and less than 1. The numbers are the same in every run. */
const spread = (i: number, trait: number) => {
  const noise = Math.sin(i * 12.9898 + trait * 78.233) * 43758.5453
  return noise - Math.floor(noise)
}

/** Draws pieces of paper, stars and hearts. They fly up, fall down and fade out. */
export const drawConfetti = async () => {
  const pieces = await Promise.all(
    drawPieces().map(({ svg, width, height }) =>
      renderEmbeddedPicture(svg, width, height, { colours: height < 50 ? 16 : 256 }),
    ),
  )
  const layers = Array.from({ length: PIECES }, (_, i) => {
    const index = i % pieces.length
    const { width = SIDE, height = SIDE } = pieces[index] ?? {}
    const start = [50 + spread(i, 7) * 275, 187 + spread(i, 13) * 75]
    const [x = 0, y = 0] = start
    const side = x < 187 ? -1 : 1
    const away = [side * (10 + spread(i, 11) * 130), 140 + spread(i, 19) * 440]
    const [dx = 0, dy = 0] = away
    const gone = 40 + Math.round(spread(i, 5) * 21)
    const size = 42 + spread(i, 17) * 28
    return createPictureLayer(`piece ${index}`, {
      name: `confetti ${i + 1}`,
      until: gone,
      anchor: createStaticLottieValue(width / 2, height / 2),
      scale: createStaticLottieValue(size, size),
      position: createAnimatedLottieValue([
        {
          at: 0,
          value: start,
          ease: 'out',
          bend: [
            [dx * 0.5, -150 - spread(i, 3) * 90],
            [-dx * 0.15, -dy * 0.45],
          ],
        },
        { at: 72, value: [x + dx, y + dy] },
      ]),
      turn: createAnimatedLottieValue([
        { at: 0, value: [spread(i, 23) * 180], ease: 'linear' },
        { at: 72, value: [spread(i, 23) * 180 + side * (200 + spread(i, 9) * 420)] },
      ]),
      opacity: createAnimatedLottieValue([
        { at: 0, value: [0] },
        { at: 1, value: [100] },
        { at: gone - 14, value: [100] },
        { at: gone, value: [0] },
      ]),
    })
  })
  return createLottieAnimation(
    { name: 'confetti', version: '4.8.0', rate: 30, length: 90, size: [375, 812] },
    pieces.map((piece, i) => createPictureAsset(`piece ${i}`, piece)),
    layers,
  )
}
