import type { User } from '../world/user'
import type { StoredFile, World } from '../world/world'
import { loadVideoClip } from './assets'
import { cachePicture, cachePictureFile } from './picture-cache'
import { drawPortrait } from './portrait'
import { parsePictureName, resizePicture } from './resize-picture'

const portraitOf = ({ id, pronouns }: User, baseName: string) =>
  cachePicture(`${id}/${baseName}`, () => drawPortrait(id, pronouns[0] ?? 'they', baseName))

const isVideo = (file: StoredFile) => file.mediaType.startsWith('video/')

/**
 * Returns an uploaded picture unchanged. For a video, returns a drawn picture, because this server can't extract
 * frames.
 */
const pictureOf = async (path: string, file: StoredFile) =>
  isVideo(file) ? cachePicture(path, () => drawPortrait(path, 'they', path)) : file

/** Returns an uploaded picture, or a preview of an uploaded video. `name` can end with the size of the picture. */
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

/** Returns a user's photo, or a preview of their video. The photos of invented people are drawn. */
export const getUserPicture = async (world: World, user: User, kind: 'photos' | 'videos', name: string) => {
  const { baseName, size } = parsePictureName(name)
  const stored = await getUploadedPicture(world, `/users/${user.id}/${kind}`, name)
  if (stored) return stored
  const isTheirs = user.media.some((medium) => medium.kind === kind && medium.baseName === baseName)
  if (!isTheirs) return undefined
  const drawnSize = { ...size, isAroundFace: false } // crops around the middle, where drawn portraits have the face
  return cachePictureFile(`${user.id}/${name}`, async () => resizePicture(await portraitOf(user, baseName), drawnSize))
}

/** Returns the example that shows how a selfie for the verification should look. */
export const getExampleSelfie = async (name: string) =>
  cachePictureFile(name, async () => {
    const bytes = new Uint8Array(await drawPortrait('example', 'she', 'example'))
    return resizePicture({ mediaType: 'image/webp', bytes }, parsePictureName(name).size)
  })

const anyFilm = 'v102a'

/** Returns the video with this name. If it is missing, returns the video of another person. */
export const getPersonVideo = async (baseName = anyFilm) => ({
  mediaType: 'video/mp4',
  bytes: new Uint8Array(await loadVideoClip(baseName).catch(() => loadVideoClip(anyFilm))),
})
