import type { Dialog, Message } from './contents'
import {
  DELIVERED,
  dialogOf,
  FAILED,
  hideMessages,
  listChat,
  pairOf,
  refreshChat,
  UNPAID,
  visibleMessages,
} from './dialogs'
import { send } from './frames'
import { countDeed } from './progress'
import { pushTo } from './pushes'
import { bothWays, type User } from './user'
import { eventWith, removeEvent } from './user-events'
import { changeInvites } from './wallet'
import type { World } from './world'

export const SUPPORT_ID = '20002861242'
const MESSAGES_FOR_AN_INVITE = 3

interface Draft {
  tag: string
  text: string
  reference?: string
  meta?: Record<string, unknown>
}

const mayWriteFreely = (world: World, me: User, other: User, { messages }: Dialog) =>
  [me.id, other.id].includes(SUPPORT_ID) ||
  eventWith(me, other.id, 'match') !== undefined ||
  eventWith(me, other.id, 'star') !== undefined ||
  messages.some(({ sender, status }) => sender === other.id && status === DELIVERED) ||
  [...world.groups.values()].some(({ members }) => members.includes(me.id) && members.includes(other.id))

/** Says what becomes of a message, and takes an invite for the first one to a stranger. */
const admit = (world: World, me: User, other: User, dialog: Dialog): Message['status'] => {
  if (other.blocked.has(me.id) || me.blocked.has(other.id)) return FAILED
  if (mayWriteFreely(world, me, other, dialog)) return DELIVERED
  const left = me.openedChats.get(other.id)
  if (left === 0) return FAILED
  if (left === undefined) {
    if (me.invites === 0) return UNPAID
    changeInvites(world, me, -1)
    countDeed(world, me, 'use-power')
  }
  me.openedChats.set(other.id, (left ?? MESSAGES_FOR_AN_INVITE) - 1)
  return DELIVERED
}

const textOf = ({ text, reference }: Draft) => {
  if (text !== '' || !reference) return text
  return reference.startsWith('video:') ? 'Sent a video' : reference.startsWith('photo:') ? 'Sent a photo' : text
}

export const postMessage = (world: World, me: User, other: User, draft: Draft): Message => {
  const dialog = dialogOf(world, me.id, other.id)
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

  const receivers = message.status === DELIVERED ? [me, other] : [me]
  for (const { id } of receivers) send(world, id, 'message:message:v2', inFrame(message))
  if (message.status === DELIVERED) deliver(world, me, other, message)
  return message
}

const deliver = (world: World, me: User, other: User, { text }: Message) => {
  send(world, me.id, 'event.users.events.added', listChat(world, me, other.id))
  send(world, other.id, 'event.users.events.added', listChat(world, other, me.id))
  pushTo(world, other.id, { title: me.name, text, uri: `dialogs/${me.id}`, replyTo: me.id })
  countDeed(world, me, 'send-message')
  if (/\p{Extended_Pictographic}/u.test(text)) countDeed(world, me, 'send-emoji')
}

/** Frames count seconds, answers milliseconds. */
const inFrame = (message: Message) => ({ ...message, timestamp: Math.floor(message.timestamp / 1000) })

export const readMessages = (world: World, me: User, other: User) => {
  for (const message of dialogOf(world, me.id, other.id).messages) {
    if (message.sender === other.id) message.read = true
  }
  refreshChat(world, me, other.id)
  send(world, other.id, 'event.dialogs.messages.seen', { sender: other.id, recipient: me.id })
}

const changeFrame = (world: World, viewerId: string, { id, sender, recipient, tag }: Message, wasLast: boolean) => {
  const last = visibleMessages(dialogOf(world, sender, recipient), viewerId).at(-1)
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
  visibleMessages(dialogOf(world, sender, recipient), viewerId).at(-1)?.id === id

export const editMessage = (world: World, me: User, other: User, message: Message, text: string, meta: object) => {
  message.text = text
  message.meta = { ...message.meta, ...meta }
  for (const [viewer, peer] of bothWays(me, other)) {
    refreshChat(world, viewer, peer.id)
    const frame = changeFrame(world, viewer.id, message, isLast(world, message, viewer.id))
    send(world, viewer.id, 'event.dialogs.messages.message.updated', { ...frame, text, sent: true })
  }
}

export const removeForMe = (world: World, me: User, other: User, message: Message) => {
  const wasLast = isLast(world, message, me.id)
  hideMessages(dialogOf(world, me.id, other.id), me.id, [message])
  refreshChat(world, me, other.id)
  const frame = changeFrame(world, me.id, message, wasLast)
  send(world, me.id, 'event.dialogs.messages.message.updated', { ...frame, text: '', sent: false })
}

export const removeForBoth = (world: World, me: User, other: User, message: Message) => {
  const wasLast = new Map([me, other].map(({ id }) => [id, isLast(world, message, id)]))
  const dialog = dialogOf(world, me.id, other.id)
  dialog.messages = dialog.messages.filter(({ id }) => id !== message.id)
  for (const [viewer, peer] of bothWays(me, other)) {
    refreshChat(world, viewer, peer.id)
    const frame = changeFrame(world, viewer.id, message, wasLast.get(viewer.id) ?? false)
    send(world, viewer.id, 'event.dialogs.messages.message.removed', frame)
  }
}

export const react = (world: World, me: User, message: Message, reactionTypes: string[]) => {
  const ownerUserId = Number(me.id)
  const ofOthers = message.reactions.filter((reaction) => reaction.ownerUserId !== ownerUserId)
  message.reactions = [...ofOthers, ...reactionTypes.map((reactionType) => ({ reactionType, ownerUserId }))]
  const frame = {
    ...pairOf(message.sender, message.recipient),
    messageId: message.id,
    reactionTypes: message.reactions.map(({ reactionType }) => reactionType),
  }
  for (const userId of [message.sender, message.recipient]) {
    send(world, userId, 'event.dialogs.messages.reactions.updated', frame)
  }
}

/** Takes a chat and its match out of one user's lists. The other one keeps both. */
export const deleteChat = (world: World, me: User, otherId: string) => {
  const dialog = dialogOf(world, me.id, otherId)
  hideMessages(dialog, me.id, dialog.messages)
  removeEvent(world, me, otherId, 'message')
  const match = eventWith(me, otherId, 'match')
  if (match) me.events.delete(match['event-id'])
}
