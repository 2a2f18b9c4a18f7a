import type { TotemType, UserEventType } from '@/core/enums'

export interface UserSettings {
  visibility: { age: boolean; zodiac: boolean }
}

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

export interface OwnUser extends Person {
  'registration-date': string
}

export type ProfileChange = Partial<
  Pick<OwnUser, 'name' | 'about' | 'pronouns' | 'birthday' | 'mentalAge' | 'latitude' | 'longitude'>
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

/** `mediaType` is a MIME type. */
interface ProfileMedium {
  baseName: string
  mediaType: string
  tags: string[]
}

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

export interface UploadedFile {
  basename: string
}

export interface MediaView {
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
  'user-details'?: PublicUser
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
