import { afterEach, beforeEach, expect, vi } from 'vitest'
import { GCConnection, JSONRPCMethods } from '@/api/group-chat'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { simulateRestart } from '@/models/testing/simulate-restart'
import { testSession } from '@/models/testing/test-session'
import { addGroupMessage, getVisibleGroupMessages, sendGroupEvent } from '../../../../server/world/groups'
import type { Group, GroupMessage } from '../../../../server/world/world-types'
import { createGroupChatsModel } from '../create-group-chats-model'

const partners = { getCurrentUserId: testSession.getCurrentUserId, fetchGroupChatNotificationStatus: () => {} }

export const waitUntil = (check: () => void) => vi.waitFor(check, { timeout: 5000 })

/** Anna's phone, and her group on the server. */
export const phone = {
  model: {} as ReturnType<typeof createGroupChatsModel>,

  get group(): Group {
    const group = [...testSession.backEnd.world.groups.values()].find(({ name }) => name === 'Weekend plans')
    if (!group) throw new Error('The group is gone')
    return group
  },
  get history() {
    return phone.model.store.groupChats.state.groupMessages.get(phone.group._id)
  },
  /** The messages that the chat shows, newest first. */
  get messages() {
    return phone.model.selectors.messagesIds(phone.group._id).flatMap((key) => phone.history?.messages.get(key) ?? [])
  },
  get texts() {
    return phone.messages.map(({ text }) => text)
  },
  turnOn: () => {
    initialLocalStorage[StorageKeys.ApiGroupChatsHost] = `chat.${testSession.backEnd.domain}`
    initialLocalStorage[StorageKeys.ApiGroupChatsMediaHost] = `chat-media.${testSession.backEnd.domain}`
    phone.model = createGroupChatsModel(partners)
    GCConnection.start()
  },
  turnOff: async () => {
    GCConnection.stop()
    await simulateRestart() // waits until everything is stored
    phone.model.dispose?.()
  },
  signedIn: () => waitUntil(() => expect(phone.model.selectors.groupsIds).not.toEqual([])),
  open: async () => {
    phone.model.actions.getNewMessages({ groupId: phone.group._id, isInitial: true })
    await waitUntil(() => expect(phone.history?.span.isUpToDate).toBe(true))
  },
}

export const groupOnServer = {
  /** The texts that Anna should see in the chat, newest first. */
  get texts() {
    return getVisibleGroupMessages(phone.group, testSession.userId)
      .filter(({ type }) => type !== 'system')
      .map(({ text }) => text)
      .reverse()
  },
  /** Adds a message. By default, another member is the sender. */
  write: (text: string, fields: Partial<GroupMessage> = {}) =>
    addGroupMessage(testSession.backEnd.world, phone.group, {
      text,
      senderId: phone.group.members[1] ?? '',
      ...fields,
    }),
  writeMany: (count: number, fields: Partial<GroupMessage> = {}) => {
    for (let number = 0; number < count; number += 1) groupOnServer.write(`${phone.group.nextNumber}`, fields)
  },
  remove: (messageIds: readonly (string | undefined)[]) => {
    phone.group.messages = phone.group.messages.filter(({ _id }) => !messageIds.includes(_id))
    sendGroupEvent(testSession.backEnd.world, phone.group.members, 'event.messages.removed', { messageIds })
  },
  edit: (messageId: string, text: string) => {
    for (const message of phone.group.messages) if (message._id === messageId) message.text = text
    const updates = [{ messageId, changes: { text } }]
    sendGroupEvent(testSession.backEnd.world, phone.group.members, 'event.messages.updated', { updates })
  },
  /** For each request for messages: the number of the first message, and the number of messages. */
  get pages() {
    const asked = testSession.backEnd.requests.find({ method: JSONRPCMethods.GetMessages })
    return asked.map(({ body }) => [Object(body).numberFrom, Object(body).pageSize])
  },
}

beforeEach(phone.turnOn)
afterEach(() => {
  GCConnection.stop()
  phone.model.dispose?.()
})
