import type { FeedUser, PublicUser, SignedInUser } from '@/api/rest/records'
import type { PhotoOrVideo, User } from './user'

const personOf = (user: User) => ({
  id: user.id,
  name: user.name,
  about: user.about,
  latitude: user.latitude,
  longitude: user.longitude,
  pronouns: user.pronouns,
  mentalAge: user.mentalAge,
  mentalLevel: user.mentalLevel,
  isVerified: user.isVerified,
  birthday: user.birthday,
  settings: { visibility: user.visibility },
})

export const createOwnUserRecord = (user: User): SignedInUser =>
  ({ ...personOf(user), 'registration-date': user.registrationDate }) satisfies Record<keyof SignedInUser, unknown>

export const createPublicUserRecord = (user: User): PublicUser => ({
  ...personOf(user),
  tags: user.tags,
  badges: user.badges,
  media: user.media.map(({ baseName, mediaType, tags }) => ({ baseName, mediaType, tags })),
})

export const createFeedUserRecord = (user: User): FeedUser => ({
  ...createPublicUserRecord(user),
  interests: user.interests,
  totemInfo: {
    totemId: user.totem?.id ?? null,
    skinId: user.totem?.skinId ?? null,
    accessoryId: user.totem?.accessoryId ?? null,
    eyeId: user.totem?.eyeId ?? null,
    skinToneId: user.totem?.skinToneId ?? null,
  },
})

export const createMediaRecord = ({ baseName, mediaType, tags, created }: PhotoOrVideo) => ({
  basename: baseName,
  mediatype: mediaType,
  tags,
  created,
})
