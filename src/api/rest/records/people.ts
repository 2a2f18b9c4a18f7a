import type { TotemType, UserEventType } from '@/core/enums'
import {
  enumParser,
  listOf,
  listOrEmpty,
  nonEmptyResponseParser,
  optional,
  type Parser,
  parseBoolean,
  parseNonEmptyString,
  parseNumber,
  parseString,
  recordOf,
  responseParser,
  strictListOf,
  withDefault,
} from '@/core/utilities/parsing'

export interface UserSettings {
  visibility: { age: boolean; zodiac: boolean }
}

const hidden = { age: false, zodiac: false }
const userSettings = recordOf<UserSettings>({
  visibility: withDefault(
    hidden,
    recordOf({ age: withDefault(false, parseBoolean), zodiac: withDefault(false, parseBoolean) }),
  ),
})

/**
 * Parses another person's settings. If there are no settings, age and zodiac sign are visible. If the settings are
 * invalid, both are hidden.
 */
const othersSettings: Parser<UserSettings | undefined> = (value) =>
  value === undefined ? undefined : withDefault({ visibility: hidden }, userSettings)(value)

interface Person {
  id: string
  name: string
  about: string
  latitude?: number
  longitude?: number
  pronouns: string[]
  /** The result of the registration quiz, or 0 before the quiz. */
  mentalAge: number
  mentalLevel: MentalLevel
  isVerified: boolean
  /** A date in the format "YYYY-MM-DD". */
  birthday?: string
  settings: UserSettings
}

export type MentalLevel = 'purple' | 'orange'

const person = {
  name: optional(parseString),
  about: optional(parseString),
  latitude: optional(parseNumber),
  longitude: optional(parseNumber),
  pronouns: optional(listOf(parseString)),
  mentalAge: optional(parseNumber),
  mentalLevel: optional(enumParser<MentalLevel>()),
  isVerified: optional(parseBoolean),
  birthday: optional(parseString),
}

export interface SignedInUser extends Person {
  'registration-date': string
}

/** The user's own record in a response. Any field may be missing. */
export type SignedInUserRecord = Partial<SignedInUser>

export const parseSignedInUser = nonEmptyResponseParser<SignedInUserRecord>({
  ...person,
  id: optional(parseNonEmptyString),
  settings: optional(userSettings),
  'registration-date': optional(parseString),
})

export type ProfileChange = Partial<
  Pick<SignedInUser, 'name' | 'about' | 'pronouns' | 'birthday' | 'mentalAge' | 'latitude' | 'longitude'>
>

export interface PublicUser extends Person {
  tags: string[]
  badges: UserBadge[]
  media: ProfileMedium[]
}

export interface FeedUser extends PublicUser {
  interests: string[]
  totemInfo: {
    totemId: TotemType | null
    skinId: string | null
    accessoryId: string | null
    eyeId: string | null
    skinToneId: string | null
  }
}

export interface UserBadge {
  badgeId: string
  status: 'in-progress' | 'achieved'
  /** The badge's position on the profile. Null if the badge isn't on the profile. */
  place: 0 | 1 | 2 | null
}

export const parseUserBadge = recordOf<UserBadge>({
  badgeId: parseNonEmptyString,
  status: withDefault('in-progress', enumParser()),
  place: withDefault(null, parseNumber as Parser<0 | 1 | 2>),
})

/** A photo or video on a person's profile. `mediaType` is a MIME type. */
interface ProfileMedium {
  baseName: string
  mediaType: string
  tags: string[]
}

/** Another person's record in a response. Any field may be missing. */
export type UserRecord = Partial<FeedUser>

/** Parsers for the fields of a person that the application stores without changes. */
export const userFieldParsers = {
  ...person,
  settings: othersSettings,
  tags: optional(listOf(parseString)),
  interests: optional(listOf(parseString)),
  totemInfo: optional(
    recordOf({
      totemId: withDefault(null, enumParser<TotemType>()),
      skinId: withDefault(null, parseString),
      accessoryId: withDefault(null, parseString),
      eyeId: withDefault(null, parseString),
      skinToneId: withDefault(null, parseString),
    }),
  ),
}

export const parseUser = recordOf<UserRecord>({
  ...userFieldParsers,
  id: optional(parseNonEmptyString),
  badges: optional(listOf(parseUserBadge)),
  media: optional(
    listOf(
      recordOf<ProfileMedium>({
        baseName: parseNonEmptyString,
        mediaType: withDefault('', parseString),
        tags: listOrEmpty(parseString),
      }),
    ),
  ),
})

/** A photo or video of the user. The names `basename` and `mediatype` are in lower case here, but not in profiles. */
export interface UserFile {
  basename: string
  mediatype: string
  tags: string[]
  created: string
}

export interface UserFiles {
  files: UserFile[]
}

export const createUserFileParser = (mediatype: string) =>
  responseParser<UserFile>({
    basename: withDefault('', parseString),
    mediatype: withDefault(mediatype, parseString),
    tags: listOrEmpty(parseString),
    created: withDefault('', parseString),
  })

/**
 * Parses the list of the user's own photos or videos. Invalid entries stay in the list. If the application sent the
 * list back without them, the server would delete these files.
 */
export const createUserFilesParser = (mediatype: string) => {
  const file = createUserFileParser(mediatype)
  return responseParser<UserFiles>({ files: strictListOf(withDefault(file({}), file)) })
}

export interface UploadedFile {
  basename: string
}

export interface ViewedPhotoOrVideo {
  userId: string
  baseName: string
  mediaType: string
}

/**
 * A connection between the user and another person, such as a like, a match or a chat. In server events, "user-details"
 * is missing.
 */
export interface UserEvent {
  'event-id': string
  type: UserEventType
  'holder-id': string
  'user-id': string
  timestamp: string
  'user-details'?: UserRecord
  /** The number of unread items, such as messages in a chat. */
  stack: number
  stale: boolean
  total?: number
  payload: {
    id?: string
    text?: string
    'text-id'?: string
    'sender-id'?: string
    meta?: {
      super?: boolean
      'ideal-match'?: { type: 'friends' | 'lovers'; percent: number }
      reference?: string
      attachments?: { 'media-type': string }[]
    }
  }
}

/** Parsers for the fields of a user event that the application stores without changes. */
export const userEventFieldParsers = {
  'event-id': withDefault('', parseString),
  type: enumParser<UserEventType>(),
  'holder-id': withDefault('', parseString),
  'user-id': withDefault('', parseString),
  stack: withDefault(0, parseNumber),
  stale: withDefault(false, parseBoolean),
  total: optional(parseNumber),
  payload: withDefault(
    {},
    recordOf({
      id: optional(parseString),
      text: optional(parseString),
      'text-id': optional(parseString),
      'sender-id': optional(parseString),
      meta: optional(
        recordOf({
          super: optional(parseBoolean),
          'ideal-match': optional(recordOf({ type: enumParser<'friends' | 'lovers'>(), percent: parseNumber })),
          reference: optional(parseString),
          attachments: optional(listOf(recordOf({ 'media-type': parseString }))),
        }),
      ),
    }),
  ),
}

export const parseUserEvent = recordOf<UserEvent>({
  ...userEventFieldParsers,
  timestamp: withDefault('', parseString),
  'user-details': optional(parseUser),
})
