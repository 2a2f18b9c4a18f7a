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
  /** The number of the newest message that the user has read, as far as the server knows. */
  seenMessageNumber?: number
  /**
   * The number of the newest message by the user or about the user's joining. Messages up to this number don't count as
   * unread.
   */
  knownNumber?: number
  /** `expirationAt` is the time when the group ends. */
  meta?: { type?: GroupType; expirationAt?: string }
}

const kindOf = (meta?: ChatGroup['meta']) => ({
  isPride: meta?.type === 'pride',
  isBlogger: meta?.type === 'blogger',
  meta,
})

/** Converts the server's record of a group that the user is in. */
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

/** Converts a group that the user has just left, so that the user can join the group again. */
export const toJoinableGroup = ({ groupId, name, thumbnail, isPride, isBlogger }: ChatGroup): ChatGroup => ({
  groupId,
  name,
  thumbnail,
  isPride,
  isBlogger,
  isAvailableToJoin: true,
})
