import { afterEach, beforeEach, expect, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { MessageType } from '@/core/enums'
import { session } from '@/models/testing/session'
import { BEN } from '../../../../server/testing/client'
import { editMessage, postMessage, react, readMessages, removeForBoth } from '../../../../server/world/chat'
import type { Message } from '../../../../server/world/contents'
import { dialogOf, visibleMessages } from '../../../../server/world/dialogs'
import type { User } from '../../../../server/world/user'
import { newName, type World } from '../../../../server/world/world'
import { createMessagesModel } from '../create-messages-model'

const partners = {
  getCurrentUserId: session.getCurrentUserId,
  getCurrentUserName: () => 'Anna',
  getKnownTotemsIds: () => [],
}

/** Anna's phone, with her chat with Ben on it. */
export const phone = {
  model: {} as ReturnType<typeof createMessagesModel>,

  get dialog() {
    return phone.model.store.messages.state.users.get(BEN)
  },
  /** As screens have them, the newest first. */
  get messages() {
    return phone.model.selectors.messagesIds(BEN).flatMap((tag) => phone.dialog?.messages.get(tag) ?? [])
  },
  get texts() {
    return phone.messages.map(({ content }) => content)
  },
  get errors() {
    return Object.values(phone.model.selectors.errorsByMessageTag(BEN)).map(({ errorType }) => errorType)
  },
  write: (content: string, more: object = {}) =>
    phone.model.actions.sendMessage({ userId: BEN, message: { type: MessageType.Text, content }, ...more }),

  /** As if the application had ended at this moment. */
  restart: () => {
    phone.model.dispose?.()
    phone.model = createMessagesModel(partners)
  },
}

export const soon = (check: () => void) => vi.waitFor(check, { timeout: 3000 })

/** Opens the chat, and waits until it is there. */
export const open = async () => {
  phone.model.actions.fetchMessages({ userId: BEN })
  await soon(() => expect(phone.dialog?.run.isWhole).toBe(true))
}

const userOf = (userId: string) => {
  const user = session.backEnd.world.users.get(userId)
  if (!user) throw new Error(`${userId} is missing`)
  return user
}

/** The back end, with what it has of the same chat. */
export const server = {
  /** How far from the newest message each page began. */
  get pages() {
    const reading = { method: 'GET', path: /^\/dialogs\/messages/ }
    return session.backEnd.requests.find(reading).map(({ query }) => Number(query.omit))
  },
  get dialog() {
    return dialogOf(session.backEnd.world, session.userId, BEN)
  },
  /** As Anna may see them, the newest first. */
  get messages() {
    return visibleMessages(server.dialog, session.userId).reverse()
  },
  get texts() {
    return server.messages.map(({ text, meta }) => String(meta.reference ?? text).replace(/^\w+:\/\/\//, ''))
  },
  get posts() {
    return session.backEnd.requests.find({ method: 'POST', path: /^\/dialogs\/messages/ }).map(({ body }) => body)
  },
}

const inChat =
  <Rest extends unknown[], Result>(act: (world: World, me: User, other: User, ...rest: Rest) => Result) =>
  (...rest: Rest) =>
    act(session.backEnd.world, userOf(BEN), userOf(session.userId), ...rest)

const newestOfBen = () => {
  const message = server.messages.find(({ sender }) => sender === BEN)
  if (!message) throw new Error('Ben has written nothing')
  return message
}

export const ben = {
  writes: (text: string, meta?: Record<string, unknown>) =>
    inChat(postMessage)({ tag: `${BEN}_${newName()}`, text, meta }),
  answers: ({ id, text }: Message) => ben.writes('Really?', { replyMessage: { id, userName: 'Ben', text } }),
  reacts: (message: Message | undefined, ...types: string[]) =>
    message && react(session.backEnd.world, userOf(BEN), message, types),
  reads: () => inChat(readMessages)(),
  edits: (text: string, message = newestOfBen()) => inChat(editMessage)(message, text, { edited: true }),
  blocks: () => inChat((_, { blocked }, { id }) => blocked.add(id))(),
  removes: (message = newestOfBen()) => inChat(removeForBoth)(message),
}

beforeEach(() => {
  localStorage.clear()
  phone.restart()
  wsEvents.start(session.userId)
})
afterEach(() => {
  wsEvents.stop()
  phone.model.dispose()
})
