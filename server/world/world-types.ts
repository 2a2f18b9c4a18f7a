import type { TaskAction } from '../catalogues/level-tasks'

// Types of the data in `World`. Others are in user.ts and world.ts.

export interface ServerEventFrame {
  label?: string
  payload?: unknown
  sync: string
}

/** The server events of one user. They are stored for some minutes, and sent to the user's open sockets. */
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
  /** When the message was sent, in ms since 1970. */
  timestamp: number
  text: string
  meta: Record<string, unknown>
  reactions: { reactionType: string; ownerUserId: number }[]
}

export interface OneToOneChat {
  /** The messages of the chat, oldest first. */
  messages: Message[]
  /** The ids of the messages that a user has removed from their own view, by user id. */
  hidden: Map<string, Set<string>>
}

export interface GroupMessage {
  _id: string
  groupId: string
  number: number
  createdAt: string
  type: 'default' | 'system' | 'system-personal'
  text: string
  /** The id of the user who wrote the message. Null for system messages. */
  senderId: string | null
  /** The id of the only member who sees the message. Null if all members see it. */
  recipientId: string | null
  quotingMessageId: string | null
  references: { mimeType: string; reference: string }[]
  meta: Record<string, unknown>
  /** The ids of the users who have removed the message from their own view. */
  hiddenFor: string[]
}

export interface Group {
  _id: string
  name: string
  thumbnail: string
  meta: { type: 'pride' | 'blogger' | 'common'; expirationAt?: string }
  /** The user ids of the members. */
  members: string[]
  messages: GroupMessage[]
  nextNumber: number
  /** The number of the newest message that a member has seen, by user id. */
  seen: Map<string, number>
}

/** The user actions that level tasks and badges count. */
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
