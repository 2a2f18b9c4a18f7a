import {
  createAnimatedLottieValue,
  createLottieAnimation,
  createPictureAsset,
  createPictureLayer,
  createStaticLottieValue,
} from './lottie'
import { drawHeartPicture, renderEmbeddedPicture } from './pictures'

/** The numbers for each heart: x, y, tilt in degrees, opacity in percent, largest size in percent, and first frame. */
const HEARTS = [
  [188, 330, -4, 100, 66, 0],
  [78, 232, -21, 92, 37, 2],
  [300, 214, 18, 100, 42, 3],
  [96, 452, 12, 84, 33, 4],
  [290, 470, -14, 100, 46, 5],
  [190, 146, 8, 62, 27, 7],
  [44, 356, -10, 48, 22, 8],
  [338, 346, 24, 70, 26, 9],
  [176, 560, -8, 90, 36, 10],
  [62, 610, 16, 44, 23, 12],
  [316, 616, -18, 58, 29, 14],
  [250, 90, 14, 29, 20, 16],
] as const

const scale = (percent: number) => [percent, percent]

/** Draws twelve hearts that appear, change their size, and disappear. */
export const drawHearts = async () =>
  createLottieAnimation(
    { name: 'hearts', version: '5.5.7', rate: 60, length: 63, size: [375, 812] },
    [createPictureAsset('heart', await renderEmbeddedPicture(drawHeartPicture(193, 170), 193, 170))],
    HEARTS.map(([x, y, tilt, opacity, size, start], i) =>
      createPictureLayer('heart', {
        name: `heart ${i + 1}`,
        from: start,
        until: start + 44,
        position: createStaticLottieValue(x, y),
        anchor: createStaticLottieValue(96.5, 85),
        turn: createStaticLottieValue(tilt),
        opacity: createStaticLottieValue(opacity),
        scale: createAnimatedLottieValue([
          { at: start, value: scale(0), ease: 'out' },
          { at: start + 10, value: scale(size * 0.82) },
          { at: start + 16, value: scale(size * 0.7) },
          { at: start + 24, value: scale(size) },
          { at: start + 32, value: scale(size * 0.94), ease: 'in' },
          { at: start + 44, value: scale(0) },
        ]),
      }),
    ),
  )
