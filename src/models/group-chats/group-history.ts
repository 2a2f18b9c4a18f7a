import { LoadState } from '@/core/framework'
import { isRecord } from '@/core/utilities/is-record'
import { createMessageWindow, type MessageWindow } from '@/models/chat/message-window'
import { type StoredMessages, toStoredMessages } from '@/models/chat/stored-messages'
import { type GroupChatMessage, messageKeyOf } from './group-message'

export type GroupFetchKind = 'initial' | 'refresh' | 'previous'

/** What is held of a group's talk. It's changed in place: with its length no change may become slower. */
export interface GroupHistory {
  groupId: string
  messages: MessageWindow<GroupChatMessage>
  /**
   * The numbers between which nothing is missing. What was heard after a break stands above `to`, until the newest page
   * has joined it on. Below `knownFrom` messages may have changed unheard.
   */
  span: { from: number; to: number; isUpToDate: boolean; knownFrom: number }
  /** How often messages may have come unheard. */
  breaks: number
  /** Where this phone's own messages are held, by their ids. */
  keys: Map<string, string>
  loads: Readonly<Record<GroupFetchKind, LoadState>>
}

export interface StoredGroupHistory extends StoredMessages<GroupChatMessage> {
  /** Above that number some may be missing. */
  to: number
}

/** Whether somebody has asked for something that isn't there yet. */
export const isPendingOrRejected = (load: LoadState) => load === LoadState.Pending || load === LoadState.Rejected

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

/** The addresses of files on this phone don't last, and what isn't sent is up to the person who wrote it. */
const toStored = ({ _uploadProgress, references, ...message }: GroupChatMessage): GroupChatMessage => ({
  ...message,
  references: references.map(({ _source, _preview, ...reference }) => reference),
})

export const toStoredGroupHistory = ({ messages, span: { to } }: GroupHistory): StoredGroupHistory => {
  const isKept = (key: string) => !messages.unsettled.has(key)
  return { ...toStoredMessages(messages, { count: KEPT, toStored, isKept }), to }
}

/** Under which a message is held. */
export const findMessageKey = ({ keys }: GroupHistory, id: string) => keys.get(id) ?? id

export const findMessage = (history: GroupHistory, id: string) => history.messages.get(findMessageKey(history, id))
