import { HOUR } from '@/core/utilities/duration'
import { type Medium, newUser, type User } from '../world/user'
import type { World } from '../world/world'
import { people } from './people-list'

const FIRST_ID = 20_000_000_101
const objectForms = { she: 'her', he: 'him', they: 'them' }

/** Media that are drawn when somebody looks at them: "p42a" is the first photo of "20000000042". */
export const drawnMedia = (userId: string, photos: number, videos = 0): Medium[] => {
  const media = (kind: Medium['kind'], count: number, mediaType: string) =>
    Array.from({ length: count }, (_, index): Medium => {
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

/** Fills the world with people to meet; their ids count up from "20000000101" in the order of the list, which begins anew when it is through. */
export const addPeople = (world: World, count = people.length): User[] =>
  Array.from({ length: Math.ceil(count / people.length) }, () => people)
    .flat()
    .slice(0, count)
    .map(({ name, pronoun, birthday, totem, about, interests, photos, videos }, index) => {
      const id = String(FIRST_ID + index)
      const user = newUser(id, {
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
        media: drawnMedia(id, photos, videos),
      })
      world.users.set(id, user)
      return user
    })
