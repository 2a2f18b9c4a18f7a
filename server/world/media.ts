import type { UploadedFile } from '../requests/request-body'
import { countUserAction } from './progress'
import { sendServerEvent } from './server-events'
import type { PhotoOrVideo, User } from './user'
import { createRandomName, type World } from './world'

/** Stores an uploaded file in a folder, and returns its new name. */
export const storeFile = (world: World, folder: string, { mediaType, bytes }: UploadedFile): string => {
  const baseName = createRandomName()
  world.files.set(`${folder}/${baseName}`, { mediaType, bytes })
  return baseName
}

export const addPhotoOrVideo = (world: World, user: User, kind: PhotoOrVideo['kind'], upload: UploadedFile): string => {
  const baseName = storeFile(world, `/users/${user.id}/${kind}`, upload)
  const isFirst = user.media.length === 0
  user.media.push({
    baseName,
    kind,
    mediaType: upload.mediaType,
    tags: isFirst ? ['thumbnail'] : [],
    created: new Date().toISOString(),
  })
  countUserAction(world, user, 'add-medium')
  countUserAction(world, user, kind === 'photos' ? 'add-photo' : 'add-video')
  if (isFirst) announce(world, user)
  return baseName
}

/** Tells the connected applications of other users to fetch the feed again, because this user may now appear there. */
const announce = (world: World, user: User) => {
  for (const [userId, { listeners }] of world.streams) {
    if (userId !== user.id && listeners.size > 0)
      sendServerEvent(world, userId, 'event.users.preferences.search.updated', {})
  }
}

export const removeMediaExcept = (world: World, user: User, kind: PhotoOrVideo['kind'], baseNames: string[]) => {
  const isKept = (medium: PhotoOrVideo) => medium.kind !== kind || baseNames.includes(medium.baseName)
  for (const medium of user.media.filter((medium) => !isKept(medium))) {
    world.files.delete(`/users/${user.id}/${kind}/${medium.baseName}`)
  }
  user.media = user.media.filter(isKept)
}
