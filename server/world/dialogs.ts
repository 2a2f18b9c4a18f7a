import type { Dialog, Message, UserEvent } from './contents'
import type { User } from './user'
import { eventWith, keepEvent } from './user-events'
import type { World } from './world'

export const DELIVERED = 1
export const UNPAID = 2
export const FAILED = 3

/** The two user ids, the numerically smaller first. */
export const pairOf = (one: string, other: string) =>
  Number(one) < Number(other) ? { lower: one, higher: other } : { lower: other, higher: one }

export const dialogOf = (world: World, one: string, other: string): Dialog => {
  const { lower, higher } = pairOf(one, other)
  const known = world.dialogs.get(`${lower}:${higher}`)
  if (known) return known
  const dialog: Dialog = { messages: [], hidden: new Map() }
  world.dialogs.set(`${lower}:${higher}`, dialog)
  return dialog
}

/** What a user sees of a chat: without what they removed, and without what never reached them. */
export const visibleMessages = ({ messages, hidden }: Dialog, userId: string): Message[] => {
  const removed = hidden.get(userId)
  return messages.filter(({ id, sender, status }) => !removed?.has(id) && (sender === userId || status === DELIVERED))
}

export const hideMessages = ({ hidden }: Dialog, userId: string, messages: Message[]) => {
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

/** Brings the chat's entry in a user's list up to its messages, if it is still there. */
export const refreshChat = (world: World, owner: User, otherId: string) => {
  const entry = eventWith(owner, otherId, 'message')
  if (entry && !entry.payload['text-id']) listChat(world, owner, otherId)
}

export const listChat = (world: World, owner: User, otherId: string): UserEvent => {
  const messages = visibleMessages(dialogOf(world, owner.id, otherId), owner.id).filter(
    ({ status }) => status === DELIVERED,
  )
  const unread = messages.filter(({ sender, read }) => sender === otherId && !read).length
  const last = messages.at(-1)
  return keepEvent(owner, otherId, 'message', {
    timestamp: eventWith(owner, otherId, 'message')?.timestamp ?? new Date().toISOString(),
    stack: unread,
    stale: unread === 0,
    total: messages.length,
    ...(last && lastMessageFields(last)),
  })
}
