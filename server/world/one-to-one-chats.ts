import type { User } from './user'
import { findUserEvent, storeUserEvent } from './user-events'
import type { World } from './world'
import type { Message, OneToOneChat, UserEvent } from './world-types'

export const MESSAGE_DELIVERED = 1
export const MESSAGE_WITHOUT_INVITE = 2
export const MESSAGE_FAILED = 3

/** Returns two user ids in numerical order: `lower` is the smaller number. */
export const sortUserIds = (one: string, other: string) =>
  Number(one) < Number(other) ? { lower: one, higher: other } : { lower: other, higher: one }

export const getOneToOneChat = (world: World, one: string, other: string): OneToOneChat => {
  const { lower, higher } = sortUserIds(one, other)
  const known = world.dialogs.get(`${lower}:${higher}`)
  if (known) return known
  const dialog: OneToOneChat = { messages: [], hidden: new Map() }
  world.dialogs.set(`${lower}:${higher}`, dialog)
  return dialog
}

/**
 * Returns the messages that a user can see. Leaves out messages that the user has removed, and messages from the other
 * person that weren't delivered.
 */
export const getVisibleMessages = ({ messages, hidden }: OneToOneChat, userId: string): Message[] => {
  const removed = hidden.get(userId)
  return messages.filter(
    ({ id, sender, status }) => !removed?.has(id) && (sender === userId || status === MESSAGE_DELIVERED),
  )
}

export const hideMessages = ({ hidden }: OneToOneChat, userId: string, messages: Message[]) => {
  const removed = hidden.get(userId) ?? new Set()
  hidden.set(userId, removed)
  for (const { id } of messages) removed.add(id)
}

const lastMessageFields = ({ id, text, sender, meta, timestamp }: Message) => ({
  timestamp: new Date(timestamp).toISOString(),
  payload: {
    id,
    text,
    'sender-id': sender,
    meta: { ...(typeof meta.reference === 'string' && { reference: meta.reference }) },
  },
})

/** Updates a chat in the user's list of chats. Does nothing if the chat isn't in the list, or has no messages yet. */
export const refreshChatListEntry = (world: World, owner: User, otherId: string) => {
  const entry = findUserEvent(owner, otherId, 'message')
  if (entry && !entry.payload['text-id']) setChatListEntry(world, owner, otherId)
}

export const setChatListEntry = (world: World, owner: User, otherId: string): UserEvent => {
  const messages = getVisibleMessages(getOneToOneChat(world, owner.id, otherId), owner.id).filter(
    ({ status }) => status === MESSAGE_DELIVERED,
  )
  const unread = messages.filter(({ sender, read }) => sender === otherId && !read).length
  const last = messages.at(-1)
  return storeUserEvent(owner, otherId, 'message', {
    timestamp: findUserEvent(owner, otherId, 'message')?.timestamp ?? new Date().toISOString(),
    stack: unread,
    stale: unread === 0,
    total: messages.length,
    ...(last && lastMessageFields(last)),
  })
}
