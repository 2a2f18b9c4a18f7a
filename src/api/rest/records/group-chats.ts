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

/** A JSON-RPC response. It has either a `result` or an `error`. */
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

/** `_id` is the person's id in the group chats. `sub` is the user id in the rest of the application. */
export interface GroupChatPerson {
  _id: string
  name: string
  picture: string
  sub: string
}

export interface GroupMessageRecord {
  _id: string
  groupId: string
  /** The message's position in the group, starting with 1. */
  number: number
  createdAt: string
  type: string
  text: string
  senderId: string | null
  sender?: GroupChatPerson
  references: { mimeType: string; reference: string }[]
  /** Additional fields of the message. Some are from the phone that sent it, and some from the server. */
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
