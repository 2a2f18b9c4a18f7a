import type { TaskAction } from '../catalogues/level-tasks'

// What the world is made of, beside its people: see world.ts.

export interface ServerEventFrame {
  label?: string
  payload?: unknown
  sync: string
}

/** What happened to one user, kept for a while and passed on to the open sockets. */
export interface EventStream {
  frames: ServerEventFrame[]
  lastSync: number
  listeners: Set<(frame: ServerEventFrame) => void>
}

export type PushData = Record<string, string>

export type UserEventType = 'message' | 'like.user' | 'my.like.user' | 'match' | 'star'

export interface UserEvent {
  'event-id': string
  type: UserEventType
  'holder-id': string
  'user-id': string
  timestamp: string
  stack: number
  stale: boolean
  total?: number
  payload: {
    id?: string
    text?: string
    'sender-id'?: string
    'text-id'?: string
    meta: Record<string, unknown>
  }
}

export interface Message {
  id: string
  tag: string
  sender: string
  recipient: string
  read: boolean
  status: 0 | 1 | 2 | 3
  /** Milliseconds since 1970. */
  timestamp: number
  text: string
  meta: Record<string, unknown>
  reactions: { reactionType: string; ownerUserId: number }[]
}

export interface OneToOneChat {
  /** Oldest first. */
  messages: Message[]
  /** Message ids that a user has removed for themselves, by user id. */
  hidden: Map<string, Set<string>>
}

export interface GroupMessage {
  _id: string
  groupId: string
  number: number
  createdAt: string
  type: 'default' | 'system' | 'system-personal'
  text: string
  /** User ids, or null. */
  senderId: string | null
  recipientId: string | null
  quotingMessageId: string | null
  references: { mimeType: string; reference: string }[]
  meta: Record<string, unknown>
  /** User ids of those who removed it for themselves. */
  hiddenFor: string[]
}

export interface Group {
  _id: string
  name: string
  thumbnail: string
  meta: { type: 'pride' | 'blogger' | 'common'; expirationAt?: string }
  /** User ids. */
  members: string[]
  messages: GroupMessage[]
  nextNumber: number
  /** Last message number seen, by user id. */
  seen: Map<string, number>
}

/** What is counted for level tasks and badges. */
export type AchievementAction =
  | TaskAction
  | 'add-medium'
  | 'change-totem'
  | 'complete-task'
  | 'earn-badge'
  | 'earn-coins'
  | 'earn-experience'
  | 'get-like'
  | 'get-superlike'
  | 'know-totem'
  | 'send-emoji'
  | 'use-power'
  | 'verify'
  | 'visit-in-pride-week'
  | 'wear-pride-badge'
  | 'wear-pride-outfit'
