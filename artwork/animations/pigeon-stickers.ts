import { icons } from '@iconify-json/fluent-emoji'
import {
  createAnimatedLottieValue,
  createCompositionLayer,
  createEllipse,
  createFill,
  createLottieAnimation,
  createPictureAsset,
  createPictureLayer,
  createPolygon,
  createShapeLayer,
  createStaticLottieValue,
  type Keyframe,
  type LottieLayer,
  toLottieLayers,
} from './lottie'
import { renderEmbeddedPicture } from './pictures'

type Motion = 'hop' | 'shake' | 'sway'

interface Sticker {
  name: string
  length?: number
  side?: number
  motion: Motion
  /** The width and height of the eyes, in percent of their normal size. */
  eyes?: [number, number]
  thing: string
  is3d?: boolean
}

const stickers: Record<string, Sticker> = {
  'aaa.json': { name: '07', motion: 'shake', eyes: [120, 130], thing: 'megaphone' },
  'big_eyes.json': { name: '02', motion: 'sway', eyes: [150, 150], thing: 'sparkles', is3d: true },
  'dreaming.json': { name: '11', length: 76, side: 1080, motion: 'sway', eyes: [110, 16], thing: 'zzz' },
  'fire.json': { name: '05', motion: 'hop', thing: 'fire' },
  'haha.json': { name: '08', motion: 'shake', eyes: [120, 22], thing: 'party-popper', is3d: true },
  'hearts_from_back.json': { name: '10', length: 81, motion: 'sway', thing: 'two-hearts' },
  'hi.json': { name: '01', length: 30, motion: 'sway', thing: 'waving-hand' },
  'narrow_eyes.json': { name: '06', motion: 'sway', eyes: [120, 38], thing: 'magnifying-glass-tilted-left' },
  'party.json': { name: '12', length: 30, motion: 'hop', thing: 'party-popper' },
  'question.json': { name: '09', length: 150, motion: 'sway', thing: 'red-question-mark' },
  'wiht_cake.json': { name: '03', motion: 'hop', thing: 'birthday-cake' },
  'with_hearts.json': { name: '04', motion: 'hop', thing: 'sparkling-heart' },
}

const SIDE = 160
const THING = 46
const FEET = [70, 146]

/**
 * Repeats the values about once a second. The animation ends with a complete repetition, so it can start again
 * smoothly.
 */
const repeat = (length: number, values: number[][]) => {
  const steps = Math.max(1, Math.round(length / 30)) * (values.length - 1)
  return createAnimatedLottieValue(
    Array.from(
      { length: steps + 1 },
      (_, i): Keyframe => ({ at: Math.round((i * length) / steps), value: values[i % (values.length - 1)] ?? [] }),
    ),
  )
}

const motions: Record<Motion, (length: number) => Partial<LottieLayer>> = {
  hop: (length) => ({
    scale: repeat(length, [
      [100, 100],
      [108, 90],
      [94, 108],
      [100, 100],
    ]),
  }),
  shake: (length) => ({ turn: repeat(length, [[-3], [4], [-4], [3], [-3]]) }),
  sway: (length) => ({ turn: repeat(length, [[-4], [5], [-4]]) }),
}

const drawBird = ({ motion, eyes = [100, 100], is3d }: Sticker, length: number): LottieLayer[] => {
  const part = (name: string, items: object[], more: Partial<LottieLayer> = {}) =>
    createShapeLayer(items, { name, follows: 'body', ...more })
  return [
    part('beak', [
      createPolygon([
        [63, 68],
        [81, 68],
        [72, 79],
      ]),
      createFill('#ff9d2e'),
    ]),
    part('eyes', [createEllipse([-18, 0], [13, 15]), createEllipse([18, 0], [13, 15]), createFill('#1d0f3f')], {
      position: createStaticLottieValue(72, 60),
      scale: createStaticLottieValue(...eyes),
    }),
    part('wing', [createEllipse([0, 0], [30, 52]), createFill('#577af7')], {
      position: createStaticLottieValue(34, 104),
      turn: createStaticLottieValue(18),
    }),
    part('belly', [createEllipse([74, 118], [56, 50]), createFill('#e9eeff')]),
    createShapeLayer([createEllipse([72, 62], [76, 70]), createEllipse([70, 108], [88, 78]), createFill('#7d95ff')], {
      name: 'body',
      position: createStaticLottieValue(...FEET),
      anchor: createStaticLottieValue(...FEET),
      is3d,
      ...motions[motion](length),
    }),
  ]
}

const thingIn = async (name: string) => {
  const icon = icons.icons[name]
  if (!icon) throw new Error(`No emoji named ${name}`)
  return createPictureAsset(
    'thing',
    await renderEmbeddedPicture(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32">${icon.body}</svg>`,
      THING,
      THING,
      {
        colours: 16,
      },
    ),
  )
}

const drawThing = (length: number) =>
  createPictureLayer('thing', {
    name: 'thing',
    position: createStaticLottieValue(126, 40),
    anchor: createStaticLottieValue(THING / 2, THING / 2),
    scale: repeat(length, [
      [84, 84],
      [100, 100],
      [84, 84],
    ]),
  })

/** Draws the pigeon in front of a sound wave. The wave is transparent where the pigeon is. */
const cutOut = (length: number): LottieLayer[] => {
  const size: [number, number] = [SIDE, SIDE]
  const edge = [
    [0, 0],
    [SIDE, 0],
    [SIDE, SIDE],
    [0, SIDE],
  ]
  const corners = edge.map(() => [0, 0])
  return [
    createCompositionLayer('bird', size, { name: 'bird' }),
    createCompositionLayer('bird', size, { name: 'bird as matte', more: { td: 1 } }),
    createCompositionLayer('sound', size, {
      name: 'sound',
      more: {
        tt: 2,
        hasMask: true,
        masksProperties: [
          {
            inv: false,
            mode: 'a',
            pt: { a: 0, k: { v: edge, i: corners, o: corners, c: true } },
            o: createStaticLottieValue(100),
            x: createStaticLottieValue(0),
            nm: 'frame',
          },
        ],
      },
    }),
  ].map((layer) => ({ ...layer, until: length }))
}

const sound = (length: number) =>
  createShapeLayer([createEllipse([0, 0], [120, 120]), createFill('#ffe94a', 60)], {
    name: 'wave',
    position: createStaticLottieValue(80, 80),
    scale: repeat(length, [
      [90, 90],
      [124, 124],
      [90, 90],
    ]),
  })

const drawSticker = async (file: string, sticker: Sticker) => {
  const { name, length = 90, side = SIDE } = sticker
  const sheet = { name, version: '4.8.0', rate: 30, length, size: [side, side] as [number, number] }
  const thing = await thingIn(sticker.thing)
  const layers = [drawThing(length), ...drawBird(sticker, length)]
  const bird = { id: 'bird', layers: toLottieLayers(layers, length) }
  if (file === 'aaa.json')
    return createLottieAnimation(
      sheet,
      [thing, bird, { id: 'sound', layers: toLottieLayers([sound(length)], length) }],
      cutOut(length),
    )
  if (side === SIDE) return createLottieAnimation(sheet, [thing], layers)
  const scale = (side / SIDE) * 100
  return createLottieAnimation(
    sheet,
    [thing, bird],
    [createCompositionLayer('bird', [SIDE, SIDE], { name: 'bird', scale: createStaticLottieValue(scale, scale) })],
  )
}

export const drawPigeonStickers = async () =>
  Object.fromEntries(
    await Promise.all(
      Object.entries(stickers).map(async ([file, sticker]) => [file, await drawSticker(file, sticker)] as const),
    ),
  )
