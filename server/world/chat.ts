import {
  getOneToOneChat,
  getVisibleMessages,
  hideMessages,
  MESSAGE_DELIVERED,
  MESSAGE_FAILED,
  MESSAGE_WITHOUT_INVITE,
  refreshChatListEntry,
  setChatListEntry,
  sortUserIds,
} from './one-to-one-chats'
import { countUserAction } from './progress'
import { sendPush } from './pushes'
import { sendServerEvent } from './server-events'
import { getUsersInBothOrders, type User } from './user'
import { findUserEvent, removeUserEvent } from './user-events'
import { changeInvites } from './wallet'
import type { World } from './world'
import type { Message, OneToOneChat } from './world-types'

export const SUPPORT_USER_ID = '20002861242'
const MESSAGES_FOR_AN_INVITE = 3

interface Draft {
  tag: string
  text: string
  reference?: string
  meta?: Record<string, unknown>
}

const mayWriteFreely = (world: World, me: User, other: User, { messages }: OneToOneChat) =>
  [me.id, other.id].includes(SUPPORT_USER_ID) ||
  findUserEvent(me, other.id, 'match') !== undefined ||
  findUserEvent(me, other.id, 'star') !== undefined ||
  messages.some(({ sender, status }) => sender === other.id && status === MESSAGE_DELIVERED) ||
  [...world.groups.values()].some(({ members }) => members.includes(me.id) && members.includes(other.id))

/** Returns the status of a new message. The first message to a stranger costs the user an invite. */
const admit = (world: World, me: User, other: User, dialog: OneToOneChat): Message['status'] => {
  if (other.blocked.has(me.id) || me.blocked.has(other.id)) return MESSAGE_FAILED
  if (mayWriteFreely(world, me, other, dialog)) return MESSAGE_DELIVERED
  const left = me.openedChats.get(other.id)
  if (left === 0) return MESSAGE_FAILED
  if (left === undefined) {
    if (me.invites === 0) return MESSAGE_WITHOUT_INVITE
    changeInvites(world, me, -1)
    countUserAction(world, me, 'use-power')
  }
  me.openedChats.set(other.id, (left ?? MESSAGES_FOR_AN_INVITE) - 1)
  return MESSAGE_DELIVERED
}

const textOf = ({ text, reference }: Draft) => {
  if (text !== '' || !reference) return text
  return reference.startsWith('video:') ? 'Sent a video' : reference.startsWith('photo:') ? 'Sent a photo' : text
}

export const postMessage = (world: World, me: User, other: User, draft: Draft): Message => {
  const dialog = getOneToOneChat(world, me.id, other.id)
  dialog.messages = dialog.messages.filter(({ tag, sender }) => tag !== draft.tag || sender !== me.id)
  const message: Message = {
    id: String(world.nextMessageId++),
    tag: draft.tag,
    sender: me.id,
    recipient: other.id,
    read: false,
    status: admit(world, me, other, dialog),
    timestamp: Date.now(),
    text: textOf(draft),
    meta: { ...draft.meta, ...(draft.reference && { reference: draft.reference }) },
    reactions: [],
  }
  dialog.messages.push(message)

  const receivers = message.status === MESSAGE_DELIVERED ? [me, other] : [me]
  for (const { id } of receivers) sendServerEvent(world, id, 'message:message:v2', inFrame(message))
  if (message.status === MESSAGE_DELIVERED) deliver(world, me, other, message)
  return message
}

const deliver = (world: World, me: User, other: User, { text }: Message) => {
  sendServerEvent(world, me.id, 'event.users.events.added', setChatListEntry(world, me, other.id))
  sendServerEvent(world, other.id, 'event.users.events.added', setChatListEntry(world, other, me.id))
  sendPush(world, other.id, { title: me.name, text, uri: `dialogs/${me.id}`, replyTo: me.id })
  countUserAction(world, me, 'send-message')
  if (/\p{Extended_Pictographic}/u.test(text)) countUserAction(world, me, 'send-emoji')
}

/**
 * Returns the message as server events contain it, with the timestamp in seconds. In responses, timestamps are in ms.
 */
const inFrame = (message: Message) => ({ ...message, timestamp: Math.floor(message.timestamp / 1000) })

export const markMessagesAsRead = (world: World, me: User, other: User) => {
  for (const message of getOneToOneChat(world, me.id, other.id).messages) {
    if (message.sender === other.id) message.read = true
  }
  refreshChatListEntry(world, me, other.id)
  sendServerEvent(world, other.id, 'event.dialogs.messages.seen', { sender: other.id, recipient: me.id })
}

const changeFrame = (world: World, viewerId: string, { id, sender, recipient, tag }: Message, wasLast: boolean) => {
  const last = getVisibleMessages(getOneToOneChat(world, sender, recipient), viewerId).at(-1)
  return {
    id,
    senderId: sender,
    recipientId: recipient,
    tag,
    isLast: wasLast,
    ...(last && { lastMessage: { id: last.id, text: last.text, 'sender-id': last.sender } }),
  }
}

const isLast = (world: World, { id, sender, recipient }: Message, viewerId: string) =>
  getVisibleMessages(getOneToOneChat(world, sender, recipient), viewerId).at(-1)?.id === id

export const editMessage = (world: World, me: User, other: User, message: Message, text: string, meta: object) => {
  message.text = text
  message.meta = { ...message.meta, ...meta }
  for (const [viewer, peer] of getUsersInBothOrders(me, other)) {
    refreshChatListEntry(world, viewer, peer.id)
    const frame = changeFrame(world, viewer.id, message, isLast(world, message, viewer.id))
    sendServerEvent(world, viewer.id, 'event.dialogs.messages.message.updated', { ...frame, text, sent: true })
  }
}

export const removeMessageForMe = (world: World, me: User, other: User, message: Message) => {
  const wasLast = isLast(world, message, me.id)
  hideMessages(getOneToOneChat(world, me.id, other.id), me.id, [message])
  refreshChatListEntry(world, me, other.id)
  const frame = changeFrame(world, me.id, message, wasLast)
  sendServerEvent(world, me.id, 'event.dialogs.messages.message.updated', { ...frame, text: '', sent: false })
}

export const removeMessageForBoth = (world: World, me: User, other: User, message: Message) => {
  const wasLast = new Map([me, other].map(({ id }) => [id, isLast(world, message, id)]))
  const dialog = getOneToOneChat(world, me.id, other.id)
  dialog.messages = dialog.messages.filter(({ id }) => id !== message.id)
  for (const [viewer, peer] of getUsersInBothOrders(me, other)) {
    refreshChatListEntry(world, viewer, peer.id)
    const frame = changeFrame(world, viewer.id, message, wasLast.get(viewer.id) ?? false)
    sendServerEvent(world, viewer.id, 'event.dialogs.messages.message.removed', frame)
  }
}

export const setReactions = (world: World, me: User, message: Message, reactionTypes: string[]) => {
  const ownerUserId = Number(me.id)
  const ofOthers = message.reactions.filter((reaction) => reaction.ownerUserId !== ownerUserId)
  message.reactions = [...ofOthers, ...reactionTypes.map((reactionType) => ({ reactionType, ownerUserId }))]
  const frame = {
    ...sortUserIds(message.sender, message.recipient),
    messageId: message.id,
    reactionTypes: message.reactions.map(({ reactionType }) => reactionType),
  }
  for (const userId of [message.sender, message.recipient]) {
    sendServerEvent(world, userId, 'event.dialogs.messages.reactions.updated', frame)
  }
}

/** Removes a chat and its match from the user's lists. The other person keeps both. */
export const deleteChat = (world: World, me: User, otherId: string) => {
  const dialog = getOneToOneChat(world, me.id, otherId)
  hideMessages(dialog, me.id, dialog.messages)
  removeUserEvent(world, me, otherId, 'message')
  const match = findUserEvent(me, otherId, 'match')
  if (match) me.events.delete(match['event-id'])
}
