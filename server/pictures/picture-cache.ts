import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { StoredFile } from '../world/world'

const drawn = new Map<string, Promise<StoredFile>>()

const drawingCode = ['.', '../../artwork/creatures', '../../artwork/creatures/species']

const codeOf = async (place: string) => {
  const path = join(__dirname, place)
  const names = (await readdir(path)).filter((name) => name.endsWith('.ts')).sort()
  return Promise.all(names.map((name) => readFile(join(path, name))))
}

/**
 * The folder of drawn pictures. Its name contains a hash of the drawing code. If this code changes, all pictures are
 * drawn again.
 */
const folder = Promise.all(drawingCode.map(codeOf)).then(async (code) => {
  const version = createHash('sha256').update(Buffer.concat(code.flat())).digest('hex').slice(0, 16)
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

/** Returns the stored picture with this key. If it is missing, draws the picture and stores it. */
export const cachePictureFile = (key: string, draw: () => Promise<StoredFile>): Promise<StoredFile> => {
  const known = drawn.get(key)
  if (known) return known
  const picture = onDisk(key, draw)
  drawn.set(key, picture)
  picture.catch(() => drawn.delete(key))
  return picture
}

export const cachePicture = (key: string, draw: () => Promise<Buffer>) =>
  cachePictureFile(key, async () => ({ mediaType: 'image/webp', bytes: new Uint8Array(await draw()) }))
