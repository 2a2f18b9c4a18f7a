import { LoadState } from '@/core/framework'
import { isRecord } from '@/core/utilities/is-record'
import { createMessageWindow, type MessageWindow } from '@/models/chat/message-window'
import { type StoredMessages, toStoredMessages } from '@/models/chat/stored-messages'
import { type GroupChatMessage, messageKeyOf } from './group-message'

export type GroupFetchKind = 'initial' | 'refresh' | 'previous'

/** The loaded messages of a group. Changes don't copy all messages, so they are fast in long chats. */
export interface GroupHistory {
  groupId: string
  messages: MessageWindow<GroupChatMessage>
  /**
   * All visible messages with the numbers `from` to `to` are loaded. Messages before `knownFrom` may be outdated. If
   * `isUpToDate` is false, messages after `to` may be missing.
   */
  span: { from: number; to: number; isUpToDate: boolean; knownFrom: number }
  /** How often the connection was lost. Messages may be missing after each loss. */
  breaks: number
  /** The keys of the messages that were sent from this phone. To find a key, use the message's id on the server. */
  keys: Map<string, string>
  loads: Readonly<Record<GroupFetchKind, LoadState>>
}

export interface StoredGroupHistory extends StoredMessages<GroupChatMessage> {
  /** Messages with a higher number may be missing. */
  to: number
}

/** Whether a fetch is running, or has failed. */
export const isPendingOrRejected = (load: LoadState) => load === LoadState.Pending || load === LoadState.Rejected

/** The maximum number of messages that are stored for each group. */
const KEPT = 50

const options = {
  keyOf: messageKeyOf,
  isSent: ({ _isUnsent }: GroupChatMessage) => !_isUnsent,
  isBefore: (one: GroupChatMessage, other: GroupChatMessage) =>
    one.number < other.number || (one.number === other.number && one.createdAt < other.createdAt),
  isSettled: ({ _isUnsent }: GroupChatMessage) => !_isUnsent,
  quotedIdOf: ({ meta }: GroupChatMessage) => meta.replyMessageId,
}

const noLoads = { initial: LoadState.Initial, refresh: LoadState.Initial, previous: LoadState.Initial }

export const createGroupHistory = (groupId: string, stored: Partial<StoredGroupHistory> = {}): GroupHistory => {
  const { messagesIds = [], messages: held = {}, to = 0 } = stored
  const messages = createMessageWindow(options)
  const keys = new Map<string, string>()
  const restored = messagesIds.flatMap((key) => (isRecord(held[key]) ? [held[key]] : [])).reverse()
  for (const message of restored) {
    messages.put(message)
    if (message._key) keys.set(message.id, message._key)
  }
  const span = { from: Math.min(restored[0]?.number ?? 0, to), to, isUpToDate: false, knownFrom: to + 1 }
  return { groupId, messages, span, breaks: 0, keys, loads: noLoads }
}

/**
 * Converts a message for the storage. Leaves out data that may be invalid after a restart, such as paths on this phone.
 */
const toStored = ({ _uploadProgress, references, ...message }: GroupChatMessage): GroupChatMessage => ({
  ...message,
  references: references.map(({ _source, _preview, ...reference }) => reference),
})

/** Converts a group's messages for the storage. Leaves out unsent messages. */
export const toStoredGroupHistory = ({ messages, span: { to } }: GroupHistory): StoredGroupHistory => {
  const isKept = (key: string) => !messages.unsettled.has(key)
  return { ...toStoredMessages(messages, { count: KEPT, toStored, isKept }), to }
}

/** Returns the key of the message with this id. */
export const findMessageKey = ({ keys }: GroupHistory, id: string) => keys.get(id) ?? id

export const findMessage = (history: GroupHistory, id: string) => history.messages.get(findMessageKey(history, id))
