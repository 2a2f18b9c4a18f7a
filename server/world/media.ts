import type { Upload } from '../requests/body'
import { send } from './frames'
import { countDeed } from './progress'
import type { Medium, User } from './user'
import { newName, type World } from './world'

/** Keeps an uploaded file below a folder and gives it a name. */
export const storeFile = (world: World, folder: string, { mediaType, bytes }: Upload): string => {
  const baseName = newName()
  world.files.set(`${folder}/${baseName}`, { mediaType, bytes })
  return baseName
}

export const addMedium = (world: World, user: User, kind: Medium['kind'], upload: Upload): string => {
  const baseName = storeFile(world, `/users/${user.id}/${kind}`, upload)
  const isFirst = user.media.length === 0
  user.media.push({
    baseName,
    kind,
    mediaType: upload.mediaType,
    tags: isFirst ? ['thumbnail'] : [],
    created: new Date().toISOString(),
  })
  countDeed(world, user, 'add-medium')
  countDeed(world, user, kind === 'photos' ? 'add-photo' : 'add-video')
  if (isFirst) announce(world, user)
  return baseName
}

/** With a first picture somebody appears in the feeds of the others. */
const announce = (world: World, user: User) => {
  for (const [userId, { listeners }] of world.streams) {
    if (userId !== user.id && listeners.size > 0) send(world, userId, 'event.users.preferences.search.updated', {})
  }
}

export const keepMedia = (world: World, user: User, kind: Medium['kind'], baseNames: string[]) => {
  const isKept = (medium: Medium) => medium.kind !== kind || baseNames.includes(medium.baseName)
  for (const medium of user.media.filter((medium) => !isKept(medium))) {
    world.files.delete(`/users/${user.id}/${kind}/${medium.baseName}`)
  }
  user.media = user.media.filter(isKept)
}
