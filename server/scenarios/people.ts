import { HOUR } from '@/core/utilities/duration'
import { createUser, type PhotoOrVideo, type User } from '../world/user'
import type { World } from '../world/world'
import { inventedPeople } from './invented-people'

const FIRST_ID = 20_000_000_101
const objectForms = { she: 'her', he: 'him', they: 'them' }

/** Returns invented photos and videos for a user. The name "p42a" means the first photo of the user "20000000042". */
export const createMedia = (userId: string, photos: number, videos = 0): PhotoOrVideo[] => {
  const media = (kind: PhotoOrVideo['kind'], count: number, mediaType: string) =>
    Array.from({ length: count }, (_, index): PhotoOrVideo => {
      const isMain = kind === 'photos' && index === 0
      return {
        baseName: `${kind[0]}${Number(userId) - 20_000_000_000}${String.fromCharCode(97 + index)}`,
        kind,
        mediaType,
        tags: isMain ? ['thumbnail'] : [],
        created: new Date(Date.UTC(2026, 0, 10 + index)).toISOString(),
      }
    })
  return [...media('photos', photos, 'image/jpeg'), ...media('videos', videos, 'video/mp4')]
}

/**
 * Adds `count` invented people. The first one has the id "20000000101". If `count` is larger than the list of people,
 * the same people are added again with new ids.
 */
export const addPeople = (world: World, count = inventedPeople.length): User[] =>
  Array.from({ length: Math.ceil(count / inventedPeople.length) }, () => inventedPeople)
    .flat()
    .slice(0, count)
    .map(({ name, pronoun, birthday, totem, about, interests, photos, videos }, index) => {
      const id = String(FIRST_ID + index)
      const user = createUser(id, {
        name,
        about,
        birthday,
        interests,
        pronouns: [pronoun, objectForms[pronoun]],
        mentalAge: 19 + ((index * 7) % 23),
        mentalLevel: index % 3 === 0 ? 'orange' : 'purple',
        isVerified: index % 4 === 0,
        latitude: 52.52 + index / 100,
        longitude: 13.4 - index / 100,
        isOnline: index % 3 === 1,
        lastVisit: Date.now() - index * HOUR,
        totem: { id: totem, skinId: null, eyeId: null, skinToneId: null, accessoryId: null, roomId: null },
        badges: index % 2 === 0 ? [{ badgeId: 'get1match-firstSpark', status: 'achieved', place: 0 }] : [],
        media: createMedia(id, photos, videos),
      })
      world.users.set(id, user)
      return user
    })
