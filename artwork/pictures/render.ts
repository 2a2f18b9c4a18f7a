/** Creates the pictures in `src/resources/assets`, and the code that imports them. Run it with `npm run artwork`. */
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { mkdir, readdir, rm, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import sharp from 'sharp'
import { picturesByArea } from './areas'
import type { Picture } from './picture'

const ASSETS = join(__dirname, '../../src/resources/assets')
const INDEX = join(__dirname, '../../src/resources/images')

const kebab = (name: string) => name.replace(/([a-z])([A-Z0-9])/g, '$1-$2').toLowerCase()
const camel = (path: string) => path.replace(/[-/]+(\w)/g, (_, letter) => letter.toUpperCase())

const pathOf = (name: string, { folder = '', file = kebab(name) }: Picture) => join(folder, file)

/** Writes a picture in one or three resolutions. Resolves with the paths of the files. */
const render = async (path: string, { svg, width, height, flat, soft }: Picture) => {
  await mkdir(dirname(join(ASSETS, path)), { recursive: true })
  const write = async (density: number) => {
    const file = join(ASSETS, `${path}${density === 1 ? '' : `@${density}x`}.webp`)
    const picture = await sharp(Buffer.from(svg), { density: 72 * density })
      .resize(width * density, height * density, { fit: 'fill' })
      .webp(flat ? { lossless: true, effort: 6 } : { quality: 80, alphaQuality: 85, effort: 6 })
      .toBuffer()
    if (!existsSync(file) || !readFileSync(file).equals(picture)) writeFileSync(file, picture)
    return file
  }
  return Promise.all((soft ? [1] : [1, 2, 3]).map(write))
}

const isPicture = (entry: Picture | Record<string, Picture>): entry is Picture => typeof entry.svg === 'string'

const writeIndex = async (area: string, pictures: (typeof picturesByArea)[string]) => {
  const imports = new Map<string, string>()
  const reference = (name: string, picture: Picture) => {
    const path = pathOf(name, picture)
    imports.set(camel(path), path)
    return picture.soft ? camel(path) : `atScreenDensity(${camel(path)})`
  }
  const lines = Object.entries(pictures).map(([name, entry]) => {
    if (isPicture(entry)) return `  ${name}: ${reference(name, entry)},`
    const members = Object.entries(entry).map(([member, picture]) => `    ${member}: ${reference(member, picture)},`)
    return `  ${name}: {\n${members.join('\n')}\n  },`
  })
  const source = [
    '// Written by "npm run artwork" from artwork/pictures.',
    ...[...imports].map(([name, path]) => `import ${name} from '../assets/${path}.webp'`),
    "import { atScreenDensity } from './screen-density'",
    '',
    `export const ${camel(area)} = {\n${lines.join('\n')}\n}\n`,
  ]
  await writeFile(join(INDEX, `${area}.generated.ts`), source.join('\n'))
}

/**
 * Creates all pictures, and then the index files that import them. Old pictures are removed at the end, so that `npm
 * start` can run at the same time.
 */
const main = async () => {
  const files = new Map<string, Picture>()
  for (const pictures of Object.values(picturesByArea)) {
    const entries = Object.entries(pictures).flatMap(([name, entry]) =>
      isPicture(entry) ? [[name, entry] as const] : Object.entries(entry),
    )
    for (const [name, picture] of entries) files.set(pathOf(name, picture), picture)
  }
  const written = (await Promise.all([...files].map(([path, picture]) => render(path, picture)))).flat()
  for (const [area, pictures] of Object.entries(picturesByArea)) await writeIndex(area, pictures)
  for (const entry of await readdir(ASSETS, { recursive: true, withFileTypes: true })) {
    const file = join(entry.parentPath, entry.name)
    if (entry.isFile() && !written.includes(file)) await rm(file)
  }
  console.log(`${files.size} pictures rendered`)
}

main()
