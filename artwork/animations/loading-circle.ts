import {
  createAnimatedLottieValue,
  createEllipse,
  createLottieAnimation,
  createShapeLayer,
  createStaticLottieValue,
  createStroke,
  createTrimmedPath,
} from './lottie'

const SIDE = 160
const LENGTH = 40

/** Draws a loading indicator: an arc that moves around a ring, and becomes longer and shorter. */
export const drawLoadingCircle = (name: string, colour: string) => {
  const position = createStaticLottieValue(SIDE / 2, SIDE / 2)
  const ring = createEllipse([0, 0], [112, 112])
  return createLottieAnimation(
    { name, version: '5.5.7', rate: 30, length: LENGTH, size: [SIDE, SIDE] },
    [],
    [
      createShapeLayer(
        [
          ring,
          createTrimmedPath(
            createAnimatedLottieValue([
              { at: LENGTH / 2, value: [0] },
              { at: LENGTH, value: [72] },
            ]),
            createAnimatedLottieValue([
              { at: 0, value: [3] },
              { at: LENGTH / 2, value: [75] },
            ]),
          ),
          createStroke(colour, 14),
        ],
        {
          name: 'runner',
          position,
          turn: createAnimatedLottieValue([
            { at: 0, value: [-90], ease: 'linear' },
            { at: LENGTH, value: [-90 + 360 * 1.28] },
          ]),
        },
      ),
      createShapeLayer([ring, createStroke(colour, 14, 22)], { name: 'track', position }),
    ],
  )
}
