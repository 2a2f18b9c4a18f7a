import { createHash } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { StoredFile } from '../world/world'

const drawn = new Map<string, Promise<StoredFile>>()

const drawingCode = ['portrait.ts', 'sized-picture.ts', 'emoji-in-use.ts']

/** A folder for each state of the code that draws, so that a change shows at once. */
const folder = Promise.all(drawingCode.map((name) => readFile(join(__dirname, name)))).then(async (code) => {
  const version = createHash('sha256').update(Buffer.concat(code)).digest('hex').slice(0, 16)
  const path = join(tmpdir(), 'tovra-pictures', version)
  await mkdir(path, { recursive: true })
  return path
})

const onDisk = async (key: string, draw: () => Promise<StoredFile>): Promise<StoredFile> => {
  const path = join(await folder, createHash('sha256').update(key).digest('hex'))
  const held = await readFile(path).catch(() => undefined)
  if (held) return { mediaType: 'image/webp', bytes: new Uint8Array(held) }
  const picture = await draw()
  const unfinished = `${path}.${process.pid}`
  await writeFile(unfinished, picture.bytes).then(
    () => rename(unfinished, path),
    () => {},
  )
  return picture
}

/**
 * Drawn pictures, by person and name. They look the same in every back end, and drawing is slow, so each is drawn once
 * on this computer.
 */
export const remember = (key: string, draw: () => Promise<StoredFile>): Promise<StoredFile> => {
  const known = drawn.get(key)
  if (known) return known
  const picture = onDisk(key, draw)
  drawn.set(key, picture)
  picture.catch(() => drawn.delete(key))
  return picture
}
