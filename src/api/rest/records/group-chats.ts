import {
  enumParser,
  listOf,
  optional,
  parseBoolean,
  parseNonEmptyString,
  parseNumber,
  parseString,
  recordOf,
  withDefault,
} from '@/core/utilities/parsing'

export interface RpcRequest {
  jsonrpc: '2.0'
  method: string
  params: object
  id: string
}

/** Holds `result` or `error`. */
export interface RpcResponse {
  id: string
  result?: unknown
  error?: { code: number; message: string }
}

export interface UploadedGroupFile {
  hash: string
}

export type GroupType = 'pride' | 'blogger' | 'common'

export interface JoinableGroup {
  groupId: string
  name: string
  thumbnail: string
  meta: { type: GroupType }
}

export const parseJoinableGroup = recordOf<JoinableGroup>({
  groupId: parseNonEmptyString,
  name: withDefault('', parseString),
  thumbnail: withDefault('', parseString),
  meta: withDefault({ type: 'common' }, recordOf({ type: enumParser() })),
})

export interface GroupMember {
  userId: string
  name: string
  age?: number
  isVerified?: boolean
  thumbnail?: { baseName: string; mediaType: string }
  pronouns?: string[]
  picture?: string
}

export const parseGroupMember = recordOf<GroupMember>({
  userId: parseNonEmptyString,
  name: withDefault('', parseString),
  age: optional(parseNumber),
  isVerified: optional(parseBoolean),
  thumbnail: optional(recordOf({ baseName: parseNonEmptyString, mediaType: withDefault('', parseString) })),
  pronouns: optional(listOf(parseString)),
  picture: optional(parseString),
})

export interface GroupMessageReport {
  senderId: string
  reason: string
  text: string
  references: readonly { mimeType: string; reference: string }[]
}

/** The group chats know people by ids of their own: `_id`. `sub` is the application's. */
export interface GroupChatPerson {
  _id: string
  name: string
  picture: string
  sub: string
}

export interface GroupMessageRecord {
  _id: string
  groupId: string
  /** Its place in the group, from 1 on. */
  number: number
  createdAt: string
  type: string
  text: string
  senderId: string | null
  sender?: GroupChatPerson
  references: { mimeType: string; reference: string }[]
  /** What another phone wrote, and what the service adds. */
  meta: Record<string, unknown>
}

export interface GroupRecord {
  _id: string
  name: string
  thumbnail: string
  meta: { type: GroupType; expirationAt?: string }
  seenMessageNumber: number
  lastMessage?: GroupMessageRecord
}
