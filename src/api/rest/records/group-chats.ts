import { flag, key, listOf, number, optional, or, recordOf, text, word } from '@/core/utilities/reading'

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
  groupId: key,
  name: or('', text),
  thumbnail: or('', text),
  meta: or({ type: 'common' }, recordOf({ type: word() })),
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
  userId: key,
  name: or('', text),
  age: optional(number),
  isVerified: optional(flag),
  thumbnail: optional(recordOf({ baseName: key, mediaType: or('', text) })),
  pronouns: optional(listOf(text)),
  picture: optional(text),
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
