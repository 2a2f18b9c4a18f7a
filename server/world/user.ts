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

  /** Signs in with an address and a password, or with the identity that a provider vouches for. */
  email: string
  password?: string
  externalId?: string

  tags: string[]
  experiments: string[]
  verification: string[]
  groupTags: string[]

  totem?: Totem
  knownTotems: string[]
  /** Bought or won items and skins. What costs nothing belongs to everybody. */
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
  /** Days of the reward calendar that were taken, by reward id. */
  takenRewards: string[]
  gifts: TotemGifts

  experience: number
  level: number
  doneTasks: string[]
  badges: UserBadge[]
  /** How often the user did what level tasks and badges count. */
  deeds: Partial<Record<AchievementAction, number>>

  opinions: Map<string, SwipeOpinion>
  blocked: Set<string>
  /** Chats, likes, matches and stars, by event id. */
  events: Map<string, UserEvent>
  /** Chats with strangers that an invite has opened, with the messages that are left until they answer. */
  openedChats: Map<string, number>

  pushAddresses: string[]
  subscriptions: Record<string, number>
  mutedGroups: string[]
  /** Somebody who signs up is known to the group chats a moment later. */
  hasGroupChats: boolean
  isOnline: boolean
  lastVisit: number
  /** When the next perfect match comes. */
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

/** For what happens to both in the same way: each of them with the other. */
export const getUsersInBothOrders = (one: User, other: User): [User, User][] => [
  [one, other],
  [other, one],
]

/** A user as sign-up leaves them. */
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
  deeds: {},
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
