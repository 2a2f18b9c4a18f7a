import { getServerDate } from '@/core/server-time'
import { randomUUID } from '@/platform/device/random-uuid'
import type { GroupChatsDeps } from './group-chats-deps'
import { type GroupChatMessage, GroupMessageType } from './group-message'

type Written = Pick<GroupChatMessage, 'groupId' | 'text'> & Partial<Pick<GroupChatMessage, 'references' | 'meta'>>

/** Creates an unsent message. */
export const createOutgoingMessage = (
  { getState, getCurrentUserId }: Pick<GroupChatsDeps, 'getState' | 'getCurrentUserId'>,
  { groupId, text, references = [], meta = {} }: Written,
  key = randomUUID(),
): GroupChatMessage => {
  const { user, groups } = getState()
  return {
    id: key,
    groupId,
    number: groups[groupId]?.lastMessage?.number ?? 0, // temporary, until the server assigns a higher number
    createdAt: new Date(getServerDate()).toISOString(),
    text,
    type: GroupMessageType.default,
    senderId: user.id,
    sender: { externalId: getCurrentUserId(), name: user.name, picture: user.picture },
    references,
    meta,
    _key: key,
    _isUnsent: true,
  }
}
