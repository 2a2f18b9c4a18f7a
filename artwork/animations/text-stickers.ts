import { createRequire } from 'node:module'
import sharp from 'sharp'
import {
  createAnimatedLottieValue,
  createFill,
  createLottieAnimation,
  createPictureAsset,
  createPictureLayer,
  createRoundedBox,
  createShapeLayer,
  createStaticLottieValue,
} from './lottie'

const stickers = {
  'bff.json': 'BFF',
  'clap_clap.json': 'clap\nclap',
  'current_mood.json': 'current\nmood',
  'ha_ha_funny.json': 'ha ha\nfunny',
  'hey_you.json': 'hey you',
  'hot_but_not.json': 'hot\nbut not',
  'hot.json': 'hot!',
  'its_a_sign.json': 'it’s\na sign',
  'lol_what.json': 'lol\nwhat?',
  'nope.json': 'nope',
  'omg.json': 'OMG',
  'oops.json': 'oops',
  'oopsie_woopsie.json': 'oopsie\nwoopsie',
  'so_true.json': 'so true',
  'sup_.json': 'sup?',
  'uh_huh.json': 'uh-huh',
}
const COLOURS = ['#883fff', '#fe0296', '#577af7', '#fe8210']
const LENGTH = 60
/** The largest width of the coloured bubble behind a text. The remaining space is for the bubble's movement. */
const WIDEST_BUBBLE = 132
const MARGIN = 15

const FONT = createRequire(__filename).resolve('@expo-google-fonts/inter/900Black/Inter_900Black.ttf')

const drawText = async (text: string) => {
  const markup = `<span foreground="#ffffff">${text}</span>`
  const { data, info } = await sharp({
    text: { text: markup, font: 'Inter Black 26', fontfile: FONT, align: 'centre', rgba: true, dpi: 108, spacing: -3 },
  })
    .png({ palette: true, colours: 16, effort: 10, compressionLevel: 9 })
    .toBuffer({ resolveWithObject: true })
  return { width: info.width, height: info.height, png: data }
}

const drawSticker = async (file: string, text: string, colour: string) => {
  const words = await drawText(text)
  const fit = Math.min(83, ((WIDEST_BUBBLE - 2 * MARGIN) / words.width) * 100)
  const [width, height] = [(words.width * fit) / 100 + 2 * MARGIN, (words.height * fit) / 100 + 32]
  const bounce = createAnimatedLottieValue([
    { at: 0, value: [100, 100] },
    { at: 8, value: [112, 90] },
    { at: 15, value: [92, 110] },
    { at: 22, value: [103, 97] },
    { at: 30, value: [100, 100] },
    { at: LENGTH, value: [100, 100] },
  ])
  return createLottieAnimation(
    { name: file.replace('.json', ''), version: '5.5.7', rate: 30, length: LENGTH, size: [160, 160] },
    [createPictureAsset('words', words)],
    [
      createPictureLayer('words', {
        name: 'words',
        follows: 'bubble',
        anchor: createStaticLottieValue(words.width / 2, words.height / 2),
        scale: createStaticLottieValue(fit, fit),
      }),
      createShapeLayer([createRoundedBox([width, height], 22), createFill(colour)], {
        name: 'bubble',
        position: createStaticLottieValue(80, 80),
        turn: createStaticLottieValue(-5),
        scale: bounce,
      }),
    ],
  )
}

export const drawTextStickers = async () =>
  Object.fromEntries(
    await Promise.all(
      Object.entries(stickers).map(
        async ([file, text], i) => [file, await drawSticker(file, text, COLOURS[i % COLOURS.length] ?? '')] as const,
      ),
    ),
  )
