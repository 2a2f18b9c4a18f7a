import { drawTotem } from '../creatures/draw-totem'
import {
  createAnimatedLottieValue,
  createEllipse,
  createFill,
  createLottieAnimation,
  createPictureAsset,
  createPictureLayer,
  createPolygon,
  createShapeLayer,
  createStaticLottieValue,
  createStroke,
  type Keyframe,
  type LottieLayer,
} from './lottie'
import { drawHeartPicture, renderEmbeddedPicture } from './pictures'

const GROUND = 1300
/**
 * Areas of the totem's drawing: left, top, width and height. The drawing is 400 units wide. `FEET` is the point between
 * the feet.
 */
const CREATURE = [88, 36, 280, 348] as const
const FACE = [116, 140, 172, 92] as const
const FEET = [200, 380] as const
const DENSITY = 1.75 // pixels for each unit of the totem's drawing
/** Enlarges the picture of the totem. This makes it less sharp, but that isn't visible while the totem is moving. */
const SIZE = 1.2

const inPicture = ([x, y]: readonly [number, number]) =>
  createStaticLottieValue((x - CREATURE[0]) * DENSITY, (y - CREATURE[1]) * DENSITY)

const cut = (eyes: string, [x, y, width, height]: typeof CREATURE | typeof FACE) =>
  drawTotem({ species: 'kittysu', crop: 'cutout', eyes }).replace(
    'viewBox="0 0 400 400"',
    `viewBox="${x} ${y} ${width} ${height}"`,
  )

const creature = () =>
  renderEmbeddedPicture(cut('eyes-default', CREATURE), CREATURE[2] * DENSITY, CREATURE[3] * DENSITY, { quality: 60 })

/** Draws other eyes over the totem's open eyes. Their edges are soft, so that the border isn't visible. */
const face = (eyes: string) => {
  const around = [-1, 1].map((side) => `<ellipse cx="${204 + side * 48}" cy="${186 + side * 2.5}" rx="35" ry="37"/>`)
  const mask = `<filter id="soft"><feGaussianBlur stdDeviation="2.5"/></filter><mask id="around"><g fill="#fff" filter="url(#soft)">${around.join('')}</g></mask>`
  const svg = cut(eyes, FACE)
    .replace('</defs>', `${mask}</defs><g mask="url(#around)">`)
    .replace(/<\/svg>$/, '</g></svg>')
  return renderEmbeddedPicture(svg, FACE[2] * DENSITY, FACE[3] * DENSITY, { quality: 60 })
}

const WAKES = 22
const LAUGHS = 36
const DOZES = 82

/**
 * The totem's width and height in percent. The changes show how the totem wakes up, jumps twice and falls asleep again.
 */
const squash: Keyframe[] = [
  { at: 0, value: [100, 100] },
  { at: 11, value: [102, 96] },
  { at: 22, value: [100, 100] },
  { at: 27, value: [94, 107] },
  { at: 33, value: [113, 84], ease: 'out' },
  { at: 37, value: [92, 110] },
  { at: 43, value: [100, 100] },
  { at: 50, value: [93, 108], ease: 'in' },
  { at: 53, value: [114, 83], ease: 'out' },
  { at: 57, value: [95, 106] },
  { at: 62, value: [100, 100] },
  { at: 67, value: [96, 105], ease: 'in' },
  { at: 70, value: [110, 88] },
  { at: 76, value: [98, 103] },
  { at: 82, value: [100, 100] },
  { at: 90, value: [100, 100] },
]
const hop = (height: number) => [520, GROUND - height]
const jumps: Keyframe[] = [
  { at: 34, value: hop(0), ease: 'out' },
  { at: 43, value: hop(300), ease: 'in' },
  { at: 52, value: hop(0), ease: 'hold' },
  { at: 54, value: hop(0), ease: 'out' },
  { at: 61, value: hop(170), ease: 'in' },
  { at: 68, value: hop(0) },
]

const mood = (name: string, from: number, until: number): LottieLayer =>
  createPictureLayer(name, {
    name: `${name} ${from}`,
    from,
    until,
    follows: 'creature',
    position: inPicture([FACE[0], FACE[1]]),
  })

const burst = (start: number, reach: number, count: number): LottieLayer[] =>
  Array.from({ length: count }, (_, i) => {
    const angle = Math.PI * (1.08 + (0.84 * i) / (count - 1))
    const size = i % 2 ? 28 : 42
    const end = [520 + Math.cos(angle) * reach, 900 + Math.sin(angle) * reach * (i % 2 ? 0.82 : 1)]
    return createPictureLayer('heart', {
      name: `heart ${start} ${i}`,
      from: start,
      until: start + 26,
      anchor: createStaticLottieValue(147.5, 148),
      turn: createStaticLottieValue((i - (count - 1) / 2) * 11),
      position: createAnimatedLottieValue([
        { at: start, value: [520, 900], ease: 'out' },
        { at: start + 18, value: end },
        { at: start + 26, value: [end[0] ?? 0, (end[1] ?? 0) + 46] },
      ]),
      scale: createAnimatedLottieValue([
        { at: start, value: [4, 4], ease: 'out' },
        { at: start + 12, value: [size, size] },
        { at: start + 18, value: [size, size], ease: 'in' },
        { at: start + 26, value: [0, 0] },
      ]),
    })
  })

/** A "Z" that rises from the head of the sleeping totem. */
const snore = (start: number, size: number): LottieLayer =>
  createShapeLayer(
    [
      createPolygon(
        [
          [-20, -22],
          [20, -22],
          [-20, 22],
          [20, 22],
        ],
        false,
      ),
      createStroke('#ffffff', 11),
    ],
    {
      name: `snore ${start}`,
      from: start,
      until: start + 16,
      turn: createStaticLottieValue(10),
      position: createAnimatedLottieValue([
        { at: start, value: [760, 700], ease: 'out' },
        { at: start + 16, value: [850, 540] },
      ]),
      scale: createAnimatedLottieValue([
        { at: start, value: [30, 30], ease: 'out' },
        { at: start + 16, value: [size, size] },
      ]),
      opacity: createAnimatedLottieValue([
        { at: start, value: [0] },
        { at: start + 5, value: [90] },
        { at: start + 16, value: [0] },
      ]),
    },
  )

/** The totem's shadow. When the totem is in the air, the shadow is smaller. */
const shadow = createShapeLayer([createEllipse([0, 0], [400, 46]), createFill('#2a0f5c', 30)], {
  name: 'shadow',
  position: createStaticLottieValue(520, GROUND + 4),
  scale: createAnimatedLottieValue(
    jumps.map((frame, i) => ({ ...frame, value: i === 1 ? [58, 58] : i === 4 ? [74, 74] : [100, 100] })),
  ),
})

export const createAppLoadingAnimation = async () =>
  createLottieAnimation(
    { name: 'start_1', version: '4.8.0', rate: 30, length: 90, size: [1080, 1920] },
    [
      createPictureAsset(
        'heart',
        await renderEmbeddedPicture(drawHeartPicture(295, 296, ['#ff9ac6', '#ff2f8e']), 295, 296, { quality: 40 }),
      ),
      createPictureAsset('creature', await creature()),
      createPictureAsset('asleep', await face('eyes-asleep')),
      createPictureAsset('happy', await face('eyes-smile-happy')),
    ],
    [
      snore(0, 170),
      snore(8, 120),
      mood('asleep', 0, WAKES),
      mood('happy', LAUGHS, 72),
      mood('asleep', DOZES, 90),
      createPictureLayer('creature', {
        name: 'creature',
        anchor: inPicture(FEET),
        position: createAnimatedLottieValue(jumps),
        scale: createAnimatedLottieValue(
          squash.map((frame) => ({ ...frame, value: frame.value.map((percent) => percent * SIZE) })),
        ),
      }),
      ...burst(37, 470, 7),
      ...burst(56, 430, 4),
      shadow,
    ],
  )
