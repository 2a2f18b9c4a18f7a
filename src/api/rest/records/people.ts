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

/** Only who has said nothing shows all: what can't be read hides both. */
const othersSettings: Parser<UserSettings | undefined> = (value) =>
  value === undefined ? undefined : withDefault({ visibility: hidden }, userSettings)(value)

interface Person {
  id: string
  name: string
  about: string
  latitude?: number
  longitude?: number
  pronouns: string[]
  /** 0 before the quiz. */
  mentalAge: number
  mentalLevel: MentalLevel
  isVerified: boolean
  /** "YYYY-MM-DD" */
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

/** What came of it: any of it may be missing. */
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
  /** The slot in which the badge is worn. */
  place: 0 | 1 | 2 | null
}

export const parseUserBadge = recordOf<UserBadge>({
  badgeId: parseNonEmptyString,
  status: withDefault('in-progress', enumParser()),
  place: withDefault(null, parseNumber as Parser<0 | 1 | 2>),
})

/** `mediaType` is a MIME type. */
interface ProfileMedium {
  baseName: string
  mediaType: string
  tags: string[]
}

/** What came of somebody: any of it may be missing. */
export type UserRecord = Partial<FeedUser>

/** What the application holds in the form in which it was sent. */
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

/** The same medium as the file lists write it, in small letters. */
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
 * The user's own files. None is left out: the back end deletes those that aren't in a list that goes back. One without
 * its name has an empty one.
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

/** The relation to one other person. The real-time event comes without `user-details`. */
export interface UserEvent {
  'event-id': string
  type: UserEventType
  'holder-id': string
  'user-id': string
  timestamp: string
  'user-details'?: UserRecord
  /** Unread items; for a chat its unread messages. */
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

/** What the application holds in the form in which it was sent. */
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
