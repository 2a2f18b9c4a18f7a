import type { TotemType, UserEventType } from '@/core/enums'
import {
  answerOf,
  filledAnswerOf,
  flag,
  key,
  listOf,
  number,
  optional,
  or,
  type Reader,
  recordOf,
  someOf,
  text,
  wholeListOf,
  word,
} from '@/core/utilities/reading'

export interface UserSettings {
  visibility: { age: boolean; zodiac: boolean }
}

const hidden = { age: false, zodiac: false }
const userSettings = recordOf<UserSettings>({
  visibility: or(hidden, recordOf({ age: or(false, flag), zodiac: or(false, flag) })),
})

/** Only who has said nothing shows all: what can't be read hides both. */
const othersSettings: Reader<UserSettings | undefined> = (value) =>
  value === undefined ? undefined : or({ visibility: hidden }, userSettings)(value)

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
  name: optional(text),
  about: optional(text),
  latitude: optional(number),
  longitude: optional(number),
  pronouns: optional(listOf(text)),
  mentalAge: optional(number),
  mentalLevel: optional(word<MentalLevel>()),
  isVerified: optional(flag),
  birthday: optional(text),
}

export interface SignedInUser extends Person {
  'registration-date': string
}

/** What came of it: any of it may be missing. */
export type SignedInUserRecord = Partial<SignedInUser>

export const parseSignedInUser = filledAnswerOf<SignedInUserRecord>({
  ...person,
  id: optional(key),
  settings: optional(userSettings),
  'registration-date': optional(text),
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
  badgeId: key,
  status: or('in-progress', word()),
  place: or(null, number as Reader<0 | 1 | 2>),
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
  tags: optional(listOf(text)),
  interests: optional(listOf(text)),
  totemInfo: optional(
    recordOf({
      totemId: or(null, word<TotemType>()),
      skinId: or(null, text),
      accessoryId: or(null, text),
      eyeId: or(null, text),
      skinToneId: or(null, text),
    }),
  ),
}

export const parseUser = recordOf<UserRecord>({
  ...userFieldParsers,
  id: optional(key),
  badges: optional(listOf(parseUserBadge)),
  media: optional(listOf(recordOf<ProfileMedium>({ baseName: key, mediaType: or('', text), tags: someOf(text) }))),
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
  answerOf<UserFile>({
    basename: or('', text),
    mediatype: or(mediatype, text),
    tags: someOf(text),
    created: or('', text),
  })

/**
 * The user's own files. None is left out: the back end deletes those that aren't in a list that goes back. One without
 * its name has an empty one.
 */
export const createUserFilesParser = (mediatype: string) => {
  const file = createUserFileParser(mediatype)
  return answerOf<UserFiles>({ files: wholeListOf(or(file({}), file)) })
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
  'event-id': or('', text),
  type: word<UserEventType>(),
  'holder-id': or('', text),
  'user-id': or('', text),
  stack: or(0, number),
  stale: or(false, flag),
  total: optional(number),
  payload: or(
    {},
    recordOf({
      id: optional(text),
      text: optional(text),
      'text-id': optional(text),
      'sender-id': optional(text),
      meta: optional(
        recordOf({
          super: optional(flag),
          'ideal-match': optional(recordOf({ type: word<'friends' | 'lovers'>(), percent: number })),
          reference: optional(text),
          attachments: optional(listOf(recordOf({ 'media-type': text }))),
        }),
      ),
    }),
  ),
}

export const parseUserEvent = recordOf<UserEvent>({
  ...userEventFieldParsers,
  timestamp: or('', text),
  'user-details': optional(parseUser),
})
