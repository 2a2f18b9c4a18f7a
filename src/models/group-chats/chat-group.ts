import type { GroupRecord, GroupType, JoinableGroup } from '@/api/rest/records'
import { type GroupChatMessage, messageAdapter, stringOrEmpty } from './group-message'

/** A group that the user is in, or may join. */
export interface ChatGroup {
  groupId: string
  name: string
  thumbnail: string
  isAvailableToJoin?: boolean
  isPride: boolean
  isBlogger: boolean
  lastMessage?: GroupChatMessage
  /** Up to where the user has read, as far as the service knows. */
  seenMessageNumber?: number
  /** Up to where nothing is news to the user: the own messages, and what was said about the joining. */
  knownNumber?: number
  /** `expirationAt`: when the group ends. */
  meta?: { type?: GroupType; expirationAt?: string }
}

const kindOf = (meta?: ChatGroup['meta']) => ({
  isPride: meta?.type === 'pride',
  isBlogger: meta?.type === 'blogger',
  meta,
})

/** One of the user's own. */
export const groupAdapter = ({ _id, name, thumbnail, meta, lastMessage, ...group }: GroupRecord): ChatGroup => ({
  groupId: _id,
  name: stringOrEmpty(name),
  thumbnail: stringOrEmpty(thumbnail),
  ...kindOf(meta),
  lastMessage: lastMessage && messageAdapter(lastMessage),
  seenMessageNumber: group.seenMessageNumber,
})

export const joinableGroupAdapter = (group: JoinableGroup): ChatGroup => ({
  ...group,
  name: stringOrEmpty(group.name),
  thumbnail: stringOrEmpty(group.thumbnail),
  ...kindOf(group.meta),
  isAvailableToJoin: true,
})

/** What is left of a group for somebody who has left it. */
export const toJoinableGroup = ({ groupId, name, thumbnail, isPride, isBlogger }: ChatGroup): ChatGroup => ({
  groupId,
  name,
  thumbnail,
  isPride,
  isBlogger,
  isAvailableToJoin: true,
})
