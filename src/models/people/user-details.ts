import { RestError } from '@/api/rest'
import type { FeedUser, PublicUser, UserBadge, UserFile, UserRecord } from '@/api/rest/records'
import { MediaTag, MediaType } from '@/core/enums'

export type UserMediaFile = Pick<UserFile, 'basename' | 'mediatype' | 'tags'>

/** Another person's profile. If the person isn't from the feed, `interests` and `totemInfo` may be missing. */
export interface UserDetails extends Partial<Omit<FeedUser, 'id' | 'badges' | 'media'>> {
  id: string
  /** The person's badges, by id or as a list. `Object.values` works with both. */
  badges?: Record<string, UserBadge> | UserBadge[]
  media?: UserMediaFile[]
  /** The name of the person's main photo or video on the server. */
  thumbnail?: string
  thumbnailType?: MediaType
}

/** The default settings of a person: age and zodiac sign are visible. */
const openSettings = { visibility: { age: true, zodiac: true } }

/** Returns a person's photos and videos, and which of them is the main one. */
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

/** Converts a profile that was fetched alone, not in a list. */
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

/**
 * Returns a function that converts the fetched profile of `userId`. This function throws if the profile belongs to
 * another person.
 */
export const createProfileConverter = (userId: string) => (user: UserRecord) => {
  if (user.id !== userId) throw new RestError('The answer is about nobody', 200)
  return userAdapter(user)
}

/** Converts the other person's profile in a user event, such as a like. */
export const userDetailsAdapter = ({ id = '', media, ...user }: UserRecord): UserDetails => ({
  ...user,
  id,
  ...mediaOf(media),
})

/** Converts the people of the feed. Leaves out people whose list of photos and videos is empty. */
export const weightedUsersAdapter = (users: UserRecord[]): UserDetails[] =>
  users
    .filter(({ media }) => media?.length !== 0)
    .map(({ id = '', media, settings = openSettings, ...user }) => ({ ...user, id, ...mediaOf(media), settings }))
