import type { User } from '../world/user'
import type { StoredFile, World } from '../world/world'
import { loadVideoClip } from './assets'
import { cachePicture, cachePictureFile } from './picture-cache'
import { drawPortrait } from './portrait'
import { parsePictureName, resizePicture } from './resize-picture'

const portraitOf = ({ id, pronouns }: User, baseName: string) =>
  cachePicture(`${id}/${baseName}`, () => drawPortrait(id, pronouns[0] ?? 'they', baseName))

const isVideo = (file: StoredFile) => file.mediaType.startsWith('video/')

/** Videos can't be looked into here, so a drawn picture stands for each. */
const pictureOf = async (path: string, file: StoredFile) =>
  isVideo(file) ? cachePicture(path, () => drawPortrait(path, 'they', path)) : file

/** An uploaded picture, or the still of an uploaded video, in the size that its name asks for. */
export const getUploadedPicture = async (
  world: World,
  folder: string,
  name: string,
): Promise<StoredFile | undefined> => {
  const { baseName, size } = parsePictureName(name)
  const path = `${folder}/${baseName}`
  const file = world.files.get(path)
  return file && resizePicture(await pictureOf(path, file), size)
}

/** A picture of a person to meet: uploaded, or drawn when it comes from a scenario. */
export const getUserPicture = async (world: World, user: User, kind: 'photos' | 'videos', name: string) => {
  const { baseName, size } = parsePictureName(name)
  const stored = await getUploadedPicture(world, `/users/${user.id}/${kind}`, name)
  if (stored) return stored
  const isTheirs = user.media.some((medium) => medium.kind === kind && medium.baseName === baseName)
  if (!isTheirs) return undefined
  const drawnSize = { ...size, isAroundFace: false } // the face stands in the middle of each portrait
  return cachePictureFile(`${user.id}/${name}`, async () => resizePicture(await portraitOf(user, baseName), drawnSize))
}

/** Shows how a selfie for the verification should look. */
export const getExampleSelfie = async (name: string) =>
  cachePictureFile(name, async () => {
    const bytes = new Uint8Array(await drawPortrait('example', 'she', 'example'))
    return resizePicture({ mediaType: 'image/webp', bytes }, parsePictureName(name).size)
  })

const anyFilm = 'v102a'

/** The film of a person from a scenario. */
export const getPersonVideo = async (baseName = anyFilm) => ({
  mediaType: 'video/mp4',
  bytes: new Uint8Array(await loadVideoClip(baseName).catch(() => loadVideoClip(anyFilm))),
})
