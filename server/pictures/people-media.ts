import type { User } from '../world/user'
import type { StoredFile, World } from '../world/world'
import { readClip } from './assets'
import { remember, rememberDrawing } from './drawn-pictures'
import { drawPortrait } from './portrait'
import { resize, splitSize } from './sized-picture'

const portraitOf = ({ id, pronouns }: User, baseName: string) =>
  rememberDrawing(`${id}/${baseName}`, () => drawPortrait(id, pronouns[0] ?? 'they', baseName))

const isVideo = (file: StoredFile) => file.mediaType.startsWith('video/')

/** Videos can't be looked into here, so a drawn picture stands for each. */
const pictureOf = async (path: string, file: StoredFile) =>
  isVideo(file) ? rememberDrawing(path, () => drawPortrait(path, 'they', path)) : file

/** An uploaded picture, or the still of an uploaded video, in the size that its name asks for. */
export const storedPicture = async (world: World, folder: string, name: string): Promise<StoredFile | undefined> => {
  const { baseName, size } = splitSize(name)
  const path = `${folder}/${baseName}`
  const file = world.files.get(path)
  return file && resize(await pictureOf(path, file), size)
}

/** A picture of a person to meet: uploaded, or drawn when it comes from a scenario. */
export const userPicture = async (world: World, user: User, kind: 'photos' | 'videos', name: string) => {
  const { baseName, size } = splitSize(name)
  const stored = await storedPicture(world, `/users/${user.id}/${kind}`, name)
  if (stored) return stored
  const isTheirs = user.media.some((medium) => medium.kind === kind && medium.baseName === baseName)
  if (!isTheirs) return undefined
  const drawnSize = { ...size, isAroundFace: false } // the face stands in the middle of each portrait
  return remember(`${user.id}/${name}`, async () => resize(await portraitOf(user, baseName), drawnSize))
}

/** Shows how a selfie for the verification should look. */
export const exampleSelfie = async (name: string) =>
  remember(name, async () => {
    const bytes = new Uint8Array(await drawPortrait('example', 'she', 'example'))
    return resize({ mediaType: 'image/webp', bytes }, splitSize(name).size)
  })

const anyFilm = 'v102a'

/** The film of a person from a scenario. */
export const personVideo = async (baseName = anyFilm) => ({
  mediaType: 'video/mp4',
  bytes: new Uint8Array(await readClip(baseName).catch(() => readClip(anyFilm))),
})
