import type { UserBadge } from '@/api/rest/records'
import type { TotemType } from '@/core/enums'
import type { AchievementAction, UserEvent } from './world-types'

export interface PhotoOrVideo {
  baseName: string
  kind: 'photos' | 'videos'
  mediaType: string
  tags: string[]
  created: string
}

export interface TotemLook {
  skinId: string | null
  eyeId: string | null
  skinToneId: string | null
  accessoryId: string | null
  roomId: string | null
}

export interface Totem extends TotemLook {
  id: TotemType
}

export type SwipeOpinion = 'like' | 'superlike' | 'dislike'
export type TotemNeed = 'appetite' | 'communication' | 'leisure'

export interface User {
  id: string
  name: string
  about: string
  birthday?: string
  pronouns: string[]
  latitude: number
  longitude: number
  mentalAge: number
  mentalLevel: 'purple' | 'orange'
  isVerified: boolean
  registrationDate: string
  visibility: { age: boolean; zodiac: boolean }
  interests: string[]
  media: PhotoOrVideo[]

  /** The user signs in with `email` and `password`, or with Apple, Google or Snapchat, which give `externalId`. */
  email: string
  password?: string
  externalId?: string

  tags: string[]
  experiments: string[]
  verification: string[]
  groupTags: string[]

  totem?: Totem
  knownTotems: string[]
  /** The ids of items and skins that the user has bought or won. Free ones are missing, because all users have them. */
  ownedItems: string[]
  needs: Record<TotemNeed, number>
  friendship: { level: number; value: number }

  coins: number
  leaves: number
  invites: number
  superlikes: number
  boosts: number
  boostEnds?: number
  treats: Record<string, number>
  activities: { id: string; expiration: string }[]
  takenCodes: string[]
  /**
   * The ids of the daily rewards that the user has taken, such as "1/daily-3". The number before the "/" counts how
   * often the calendar of rewards has begun again.
   */
  takenRewards: string[]
  gifts: TotemGifts

  experience: number
  level: number
  doneTasks: string[]
  badges: UserBadge[]
  /**
   * The counts of the user's actions, for level tasks and badges. For earned coins and experience, the earned amount.
   */
  actionCounts: Partial<Record<AchievementAction, number>>

  opinions: Map<string, SwipeOpinion>
  blocked: Set<string>
  /**
   * The user's chats, likes, matches and new stars (suggested people), by id. The server calls all of them user events.
   */
  events: Map<string, UserEvent>
  /**
   * The number of messages that the user can still send to each stranger, by user id. One invite allows three messages.
   */
  openedChats: Map<string, number>

  pushAddresses: string[]
  subscriptions: Record<string, number>
  mutedGroups: string[]
  /** Whether the group-chat service knows the user. False for a few seconds after the sign-up. */
  hasGroupChats: boolean
  isOnline: boolean
  lastVisit: number
  /** When the user gets the next perfect match, in ms since 1970. */
  nextIdealMatch?: number
}

export interface TotemGifts {
  consumables: { id: string; count: number }[]
  invites: number
  boosts: number
  superlikes: number
}

export const createEmptyGiftList = (): TotemGifts => ({ consumables: [], invites: 0, boosts: 0, superlikes: 0 })

const pushSubscriptions = [
  'new-message',
  'favorite-message',
  'gm-message',
  'gm-message-digest',
  'gm-shuffled',
  'messages-digest',
  'daily-rewards-remind',
  'totems-state-changed',
  'promoter-incoming-message',
  'stream-started',
  'stream-started-new',
  'profile-suggestion',
  'contact-suggestion',
  'match',
  'like-user',
  'likes-user-digest',
  'streaming-goal-finished',
]

/** Returns two users in both orders, for loops that do the same for each of them. */
export const getUsersInBothOrders = (one: User, other: User): [User, User][] => [
  [one, other],
  [other, one],
]

/** Creates a user who has just signed up. `fields` overrides the default values. */
export const createUser = (id: string, fields: Partial<User> = {}): User => ({
  id,
  name: '',
  about: '',
  pronouns: [],
  latitude: 0,
  longitude: 0,
  mentalAge: 0,
  mentalLevel: 'purple',
  isVerified: false,
  registrationDate: new Date().toISOString(),
  visibility: { age: true, zodiac: true },
  interests: [],
  media: [],
  email: '',
  tags: [],
  experiments: ['rewards.daily', 'ideal.match', 'icebreakers', 'new.stars', 'totem.outfits'],
  verification: [],
  groupTags: [],
  knownTotems: [],
  ownedItems: [],
  needs: { appetite: 50, communication: 50, leisure: 50 },
  friendship: { level: 0, value: 0 },
  coins: 100,
  leaves: 0,
  invites: 5,
  superlikes: 1,
  boosts: 0,
  treats: {},
  activities: [],
  takenCodes: [],
  takenRewards: [],
  gifts: createEmptyGiftList(),
  experience: 0,
  level: 1,
  doneTasks: [],
  badges: [],
  actionCounts: {},
  opinions: new Map(),
  blocked: new Set(),
  events: new Map(),
  openedChats: new Map(),
  pushAddresses: [],
  subscriptions: Object.fromEntries(pushSubscriptions.map((key) => [key, 1])),
  mutedGroups: [],
  hasGroupChats: true,
  isOnline: false,
  lastVisit: Date.now(),
  ...fields,
})
