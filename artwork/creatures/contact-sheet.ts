/** Creates overview pictures of all totems and outfit items. Run `tsx artwork/creatures/contact-sheet.ts <folder>`. */
import { mkdir } from 'node:fs/promises'
import { join } from 'node:path'
import sharp from 'sharp'
import { accessories } from './accessories'
import { drawOutfitItem } from './draw-outfit-item'
import { drawTotem } from './draw-totem'
import { type EyeStyleId, eyeStyles } from './eyes'
import { drawRoom, roomIds } from './rooms'
import { skins, skinTones } from './skins'
import { type SpeciesId, totemSpecies } from './species'

const folder = process.argv[2] ?? 'dist/contact-sheets'
const sheet = async (name: string, pictures: string[], size: number, columns: number, background = '#883FFF') => {
  const tiles = await Promise.all(
    pictures.map((svg) =>
      sharp(Buffer.from(svg), { density: (72 * size) / 400 })
        .resize(size, size)
        .png()
        .toBuffer(),
    ),
  )
  const height = Math.ceil(tiles.length / columns) * size
  const layers = tiles.map((input, i) => ({ input, left: (i % columns) * size, top: Math.floor(i / columns) * size }))
  await sharp({ create: { width: columns * size, height, channels: 4, background } })
    .composite(layers)
    .png()
    .toFile(join(folder, `${name}.png`))
}

const all = Object.keys(totemSpecies) as SpeciesId[]

const main = async () => {
  await mkdir(folder, { recursive: true })
  await sheet(
    'species',
    all.map((id) => drawTotem({ species: id })),
    360,
    4,
  )
  await sheet(
    'species-on-white',
    all.map((id) => drawTotem({ species: id })),
    80,
    12,
    '#ffffff',
  )
  await sheet(
    'skins',
    Object.keys(skins).map((skin) => drawTotem({ species: 'kittysu', skin })),
    240,
    7,
  )
  await sheet(
    'tones',
    Object.keys(skinTones).map((skinTone) => drawTotem({ species: 'woffy', skinTone })),
    240,
    6,
  )
  await sheet(
    'accessories',
    Object.keys(accessories).map((accessory, i) => drawTotem({ species: all[(i * 5) % 12] ?? 'lally', accessory })),
    300,
    5,
  )
  await sheet(
    'avatars',
    all.flatMap((id) => [drawTotem({ species: id, crop: 'avatar' }), drawTotem({ species: id, crop: 'hidden' })]),
    80,
    12,
    '#ffffff',
  )
  const items = [
    ...Object.keys(eyeStyles),
    ...Object.keys(skinTones),
    ...Object.keys(accessories),
    ...roomIds,
    'accessories-default',
  ]
  await sheet('items', items.map(drawOutfitItem), 130, 10, '#ffffff')
  await sheet(
    'rooms',
    roomIds.map((id) => drawRoom(id)),
    400,
    6,
  )
  await sheet(
    'eyes',
    (Object.keys(eyeStyles) as EyeStyleId[]).map((eyes, i) => drawTotem({ species: all[i % 12] ?? 'lally', eyes })),
    240,
    5,
  )
}

main()
