import { Subject } from 'rxjs'
import { isRecord } from '@/core/utilities/is-record'
import { createMessageWindow, type MessageWindow } from '@/models/chat/message-window'
import { type StoredMessages, toStoredMessages } from '@/models/chat/stored-messages'
import { type DialogMessage, isMessageOnServer, isUnreadMessage, messageKeyOf } from './dialog-message'
import { createMessageGapTracker, type MessageGapTracker } from './message-gap-tracker'
import { sendingErrorOf } from './messages-error'
import type { PendingMessageChanges } from './pending-message-changes'

/** A one-to-one chat in memory. Changes don't copy the chat, so they are fast in long chats. */
export interface DialogHistory {
  userId: string
  messages: MessageWindow<DialogMessage>
  run: MessageGapTracker<DialogMessage>
  /** The parts of the history that `fetchMessages` is fetching. Each value is the time when the fetch began, in ms. */
  reads: Map<'newest' | 'older', number>
  firstOutgoingMessageSent: boolean
  /** The tags of the messages that this phone is sending now. A tag identifies a message on the phone. */
  sending: Set<string>
  /**
   * The tags of messages that the user has removed, but the server hasn't. If the server sends such a message, the chat
   * doesn't show it.
   */
  removed: Set<string>
  /**
   * Emits the server's copy of a message that the user has already removed. The request for the removal may need the id
   * in this copy.
   */
  removedCopy$: Subject<DialogMessage>
  /** In all chats: the user's edits, removals and reactions that the server hasn't confirmed yet. */
  changes: PendingMessageChanges
  hasMetTotem: boolean
  /**
   * The new texts of edited and removed messages, by id or tag. When a reply is loaded later, its quote gets the new
   * text.
   */
  changedTexts: Map<string, string>
}

/** Whether the timestamp isn't a full second. Server events contain only full seconds. */
const isExact = ({ timestamp }: DialogMessage) => timestamp % 1000 !== 0
const secondOf = ({ timestamp }: DialogMessage) => Math.floor(timestamp / 1000)

const options = {
  keyOf: ({ tag }: DialogMessage) => tag,
  isSent: ({ _isUnsent }: DialogMessage) => !_isUnsent,
  isBefore: (one: DialogMessage, other: DialogMessage) =>
    isExact(one) && isExact(other) ? one.timestamp < other.timestamp : secondOf(one) < secondOf(other),
  isSettled: (message: DialogMessage) => !message._isUnsent && !sendingErrorOf(message),
  isUnread: isUnreadMessage,
  idOf: ({ id }: DialogMessage) => id,
  quotedIdOf: ({ meta }: DialogMessage) => meta.replyMessage && String(meta.replyMessage.id),
}

type StoredMessage = Omit<DialogMessage, 'placeholder'> & Partial<DialogMessage>

export interface StoredPersonalChat extends StoredMessages<StoredMessage> {
  allMessagesLoaded: boolean
  /** The tags of the messages after a gap in the loaded history. */
  looseIds: string[]
  changedTexts: Record<string, string>
}

/** The usual maximum number of messages that are stored for each chat. */
const KEPT = 30

/** Converts a message for the storage. Leaves out fields that aren't needed after a restart. */
const toStored = ({ _uploadProgress, placeholder, ...message }: DialogMessage): StoredMessage => {
  const { _source, _preview, ...sent } = message
  return { ...(message._isUnsent ? message : sent), ...(placeholder !== message.content && { placeholder }) }
}

/** Whether a stored message has a forged tag. Older versions stored such a message in place of the real one. */
const isInPlaceOfOther = (message: StoredMessage) => messageKeyOf(message) !== message.tag

const fromStored = (message: StoredMessage): DialogMessage => {
  const restored = { placeholder: message.content, ...message }
  // Adds the field `_isUnsent` to unsent messages, because older versions didn't store this field.
  return isMessageOnServer(restored) ? restored : { ...restored, _isUnsent: true }
}

export const persistenceMessagesAdapter = ({ messages, run, changedTexts }: DialogHistory): StoredPersonalChat => {
  const stored = toStoredMessages(messages, { count: KEPT, toStored })
  return {
    ...stored,
    allMessagesLoaded: run.hasOldest && messages.size <= KEPT,
    looseIds: stored.messagesIds.filter(run.isLoose),
    changedTexts: Object.fromEntries(changedTexts),
  }
}

export const createDialogHistory = (
  userId: string,
  stored: Partial<StoredPersonalChat>,
  changes: PendingMessageChanges,
): DialogHistory => {
  const messages = createMessageWindow(options)
  const { messagesIds = [], messages: held = {}, looseIds: looseKeys, allMessagesLoaded: hasOldest } = stored
  const changedTexts = isRecord(stored.changedTexts) ? stored.changedTexts : {}
  const usable = messagesIds.flatMap((tag) => (isRecord(held[tag]) && !isInPlaceOfOther(held[tag]) ? [held[tag]] : []))
  const restored = usable.map(fromStored).reverse()
  for (const message of restored) messages.put(message)
  return {
    userId,
    messages,
    run: createMessageGapTracker(messages, options, { looseKeys, hasOldest }),
    reads: new Map(),
    firstOutgoingMessageSent: restored.some(({ outgoing }) => outgoing),
    sending: new Set(),
    removed: new Set(changes.removedIn(userId)),
    removedCopy$: new Subject(),
    changes,
    hasMetTotem: false,
    changedTexts: new Map(Object.entries(changedTexts)),
  }
}
