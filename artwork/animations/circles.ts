import { animate, ellipse, lottie, shapes, still, stroke, trim } from './lottie'

const SIDE = 160
const LENGTH = 40

/** A ring with a runner that stretches and catches up with itself. */
export const drawCircle = (name: string, colour: string) => {
  const position = still(SIDE / 2, SIDE / 2)
  const ring = ellipse([0, 0], [112, 112])
  return lottie(
    { name, version: '5.5.7', rate: 30, length: LENGTH, size: [SIDE, SIDE] },
    [],
    [
      shapes(
        [
          ring,
          trim(
            animate([
              { at: LENGTH / 2, value: [0] },
              { at: LENGTH, value: [72] },
            ]),
            animate([
              { at: 0, value: [3] },
              { at: LENGTH / 2, value: [75] },
            ]),
          ),
          stroke(colour, 14),
        ],
        {
          name: 'runner',
          position,
          turn: animate([
            { at: 0, value: [-90], ease: 'linear' },
            { at: LENGTH, value: [-90 + 360 * 1.28] },
          ]),
        },
      ),
      shapes([ring, stroke(colour, 14, 22)], { name: 'track', position }),
    ],
  )
}
