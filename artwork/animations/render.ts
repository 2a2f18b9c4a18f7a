/** Creates the files of all animations. Run it with `npm run artwork`. */
import { mkdir, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { createAppLoadingAnimation } from './app-loading'
import { drawConfetti } from './confetti'
import { drawHearts } from './hearts'
import { drawLoadingCircle } from './loading-circle'
import { drawPigeonStickers } from './pigeon-stickers'
import { createQuizResultAnimation } from './results-loader'
import { drawTextStickers } from './text-stickers'

const FOLDER = join(__dirname, '../../src/resources/animations')

/** Rounds all numbers to three decimals, so that the files are smaller. */
const compact = (_: string, value: unknown) => (typeof value === 'number' ? Math.round(value * 1000) / 1000 : value)

const main = async () => {
  const files = {
    'results-loader': await createQuizResultAnimation(),
    hearts: await drawHearts(),
    confetti: await drawConfetti(),
    loaders: {
      'purple-circle.json': drawLoadingCircle('purple circle', '#883fff'),
      'gray-circle.json': drawLoadingCircle('gray circle', '#9cb6c6'),
      'app-loading.json': await createAppLoadingAnimation(),
    },
    'pigeon-stickers': await drawPigeonStickers(),
    'text-stickers': await drawTextStickers(),
  }
  await mkdir(FOLDER, { recursive: true })
  for (const [name, content] of Object.entries(files)) {
    const text = JSON.stringify(content, compact)
    await writeFile(join(FOLDER, `${name}.json`), `${text}\n`)
    console.log(`${name}: ${Math.round(text.length / 1024)} kB`)
  }
}

main()
