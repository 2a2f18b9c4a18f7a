import { RestError } from '@/api/rest'
import type { FeedUser, PublicUser, UserBadge, UserFile, UserRecord } from '@/api/rest/records'
import { MediaTag, MediaType } from '@/core/enums'

export type UserMediaFile = Pick<UserFile, 'basename' | 'mediatype' | 'tags'>

/** Another person's profile. Only the feed's records have `interests` and `totemInfo` from the start. */
export interface UserDetails extends Partial<Omit<FeedUser, 'id' | 'badges' | 'media'>> {
  id: string
  /** By their id in a profile that was read alone, else a list: `Object.values` reads both. */
  badges?: Record<string, UserBadge> | UserBadge[]
  media?: UserMediaFile[]
  /** The base name of the medium that stands for the person. */
  thumbnail?: string
  thumbnailType?: MediaType
}

/** Everybody may see everything, unless they said otherwise. */
const openSettings = { visibility: { age: true, zodiac: true } }

/** The media under their names of the file lists, and the one that stands for the person. */
const mediaOf = (media?: PublicUser['media']) => {
  const items = Array.isArray(media) ? media : undefined
  const main = items?.find(({ tags }) => tags?.includes(MediaTag.Thumbnail)) ?? items?.[0]
  return {
    ...(items && {
      media: items.map(
        ({ baseName, mediaType, tags }): UserMediaFile => ({ basename: baseName, mediatype: mediaType, tags }),
      ),
    }),
    thumbnail: main?.baseName,
    thumbnailType: main?.mediaType?.startsWith('image') ? MediaType.Photo : MediaType.Video,
  }
}

/** A profile that was read alone. */
export const userAdapter = (user: UserRecord): UserDetails =>
  ({
    id: user.id ?? '',
    ...(user.name && { name: user.name.trim() }),
    about: user.about,
    latitude: user.latitude,
    longitude: user.longitude,
    tags: user.tags,
    pronouns: user.pronouns,
    ...(user.badges && { badges: Object.fromEntries(user.badges.map((badge) => [badge.badgeId, badge])) }),
    mentalAge: user.mentalAge,
    mentalLevel: user.mentalLevel,
    ...mediaOf(user.media),
    isVerified: user.isVerified,
    birthday: user.birthday,
    settings: user.settings === undefined ? openSettings : user.settings,
  }) satisfies Partial<UserDetails> & Record<Exclude<keyof PublicUser, 'name' | 'badges' | 'media'>, unknown>

/** The profile of the person who was asked for. Anything else is no answer. */
export const createProfileConverter = (userId: string) => (user: UserRecord) => {
  if (user.id !== userId) throw new RestError('The answer is about nobody', 200)
  return userAdapter(user)
}

/** The person of an event. */
export const userDetailsAdapter = ({ id = '', media, ...user }: UserRecord): UserDetails => ({
  ...user,
  id,
  ...mediaOf(media),
})

/** The feed, without those who have nothing to show. */
export const weightedUsersAdapter = (users: UserRecord[]): UserDetails[] =>
  users
    .filter(({ media }) => media?.length !== 0)
    .map(({ id = '', media, settings = openSettings, ...user }) => ({ ...user, id, ...mediaOf(media), settings }))
