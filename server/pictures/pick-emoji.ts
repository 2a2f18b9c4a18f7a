import { mkdir, readFile, rm, writeFile } from 'node:fs/promises'
import sharp from 'sharp'
import { emojiInUse } from './emoji-in-use'

const folder = 'server/pictures/emoji'

/** Copies the emoji that the server uses into its own folder. Loading the full collection would take too long. */
const pick = async () => {
  const { icons }: { icons: Record<string, { body: string }> } = JSON.parse(
    await readFile('node_modules/@iconify-json/fluent-emoji/icons.json', 'utf8'),
  )
  await rm(folder, { recursive: true, force: true })
  await mkdir(folder)
  for (const name of emojiInUse) {
    const icon = icons[name]
    if (!icon) throw new Error(`The collection has no "${name}"`)
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 32 32">${icon.body}</svg>`
    await writeFile(`${folder}/${name}.webp`, await sharp(Buffer.from(svg)).webp({ quality: 82 }).toBuffer())
  }
}

pick().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
