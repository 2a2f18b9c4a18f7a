import { afterEach, beforeEach, expect, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { MessageType } from '@/core/enums'
import { testSession } from '@/models/testing/test-session'
import { BEN_ID } from '../../../../server/testing/client'
import {
  editMessage,
  markMessagesAsRead,
  postMessage,
  removeMessageForBoth,
  setReactions,
} from '../../../../server/world/chat'
import { getOneToOneChat, getVisibleMessages } from '../../../../server/world/one-to-one-chats'
import type { User } from '../../../../server/world/user'
import { createRandomName, type World } from '../../../../server/world/world'
import type { Message } from '../../../../server/world/world-types'
import { createMessagesModel } from '../create-messages-model'

const partners = {
  getCurrentUserId: testSession.getCurrentUserId,
  getCurrentUserName: () => 'Anna',
  getKnownTotemsIds: () => [],
}

/** Anna's phone, with her chat with Ben. */
export const phone = {
  model: {} as ReturnType<typeof createMessagesModel>,

  get dialog() {
    return phone.model.store.messages.state.users.get(BEN_ID)
  },
  /** The messages that the chat with Ben shows, newest first. */
  get messages() {
    return phone.model.selectors.messagesIds(BEN_ID).flatMap((tag) => phone.dialog?.messages.get(tag) ?? [])
  },
  get texts() {
    return phone.messages.map(({ content }) => content)
  },
  get errors() {
    return Object.values(phone.model.selectors.errorsByMessageTag(BEN_ID)).map(({ errorType }) => errorType)
  },
  write: (content: string, more: object = {}) =>
    phone.model.actions.sendMessage({ userId: BEN_ID, message: { type: MessageType.Text, content }, ...more }),

  /** Simulates that the application is closed and launched again. */
  restart: () => {
    phone.model.dispose?.()
    phone.model = createMessagesModel(partners)
  },
}

export const waitUntil = (check: () => void) => vi.waitFor(check, { timeout: 3000 })

/** Opens the chat, and waits until its newest messages are loaded. */
export const openChatWithBen = async () => {
  phone.model.actions.fetchMessages({ userId: BEN_ID })
  await waitUntil(() => expect(phone.dialog?.run.hasNewest).toBe(true))
}

const userOf = (userId: string) => {
  const user = testSession.backEnd.world.users.get(userId)
  if (!user) throw new Error(`${userId} is missing`)
  return user
}

/** Anna's chat with Ben on the server. */
export const chatOnServer = {
  /** For each request for messages: how many newer messages were skipped. */
  get pages() {
    const reading = { method: 'GET', path: /^\/dialogs\/messages/ }
    return testSession.backEnd.requests.find(reading).map(({ query }) => Number(query.omit))
  },
  get dialog() {
    return getOneToOneChat(testSession.backEnd.world, testSession.userId, BEN_ID)
  },
  /** The messages that Anna may see, newest first. */
  get messages() {
    return getVisibleMessages(chatOnServer.dialog, testSession.userId).reverse()
  },
  get texts() {
    return chatOnServer.messages.map(({ text, meta }) => String(meta.reference ?? text).replace(/^\w+:\/\/\//, ''))
  },
  get posts() {
    return testSession.backEnd.requests.find({ method: 'POST', path: /^\/dialogs\/messages/ }).map(({ body }) => body)
  },
}

const inChat =
  <Rest extends unknown[], Result>(act: (world: World, me: User, other: User, ...rest: Rest) => Result) =>
  (...rest: Rest) =>
    act(testSession.backEnd.world, userOf(BEN_ID), userOf(testSession.userId), ...rest)

const newestOfBen = () => {
  const message = chatOnServer.messages.find(({ sender }) => sender === BEN_ID)
  if (!message) throw new Error('Ben has written nothing')
  return message
}

export const otherPerson = {
  writes: (text: string, meta?: Record<string, unknown>) =>
    inChat(postMessage)({ tag: `${BEN_ID}_${createRandomName()}`, text, meta }),
  answers: ({ id, text }: Message) => otherPerson.writes('Really?', { replyMessage: { id, userName: 'Ben', text } }),
  reacts: (message: Message | undefined, ...types: string[]) =>
    message && setReactions(testSession.backEnd.world, userOf(BEN_ID), message, types),
  reads: () => inChat(markMessagesAsRead)(),
  edits: (text: string, message = newestOfBen()) => inChat(editMessage)(message, text, { edited: true }),
  blocks: () => inChat((_, { blocked }, { id }) => blocked.add(id))(),
  removes: (message = newestOfBen()) => inChat(removeMessageForBoth)(message),
}

beforeEach(() => {
  localStorage.clear()
  phone.restart()
  wsEvents.start(testSession.userId)
})
afterEach(() => {
  wsEvents.stop()
  phone.model.dispose()
})
