import { Subject } from 'rxjs'
import { isRecord } from '@/core/utilities/is-record'
import { createMessageWindow, type MessageWindow } from '@/models/chat/message-window'
import { type StoredMessages, toStoredMessages } from '@/models/chat/stored-messages'
import { type DialogMessage, isMessageOnServer, isUnreadMessage, messageKeyOf } from './dialog-message'
import { createMessageGapTracker, type MessageGapTracker } from './message-gap-tracker'
import { sendingErrorOf } from './messages-error'
import type { PendingMessageChanges } from './pending-message-changes'

/** What is held of the talk with one person. It's changed in place: with its length no change may become slower. */
export interface DialogHistory {
  userId: string
  messages: MessageWindow<DialogMessage>
  run: MessageGapTracker<DialogMessage>
  /** What is being read, and since when. */
  reads: Map<'newest' | 'older', number>
  /** The user has written here. */
  firstOutgoingMessageSent: boolean
  /** What this phone is sending at the moment. */
  sending: Set<string>
  /** Removed by the user, while the server doesn't know it yet. What comes of these from there isn't shown. */
  removed: Set<string>
  removedCopy$: Subject<DialogMessage>
  /** In all chats, while the server doesn't know of them. */
  changes: PendingMessageChanges
  hasMetTotem: boolean
  /** By id or tag: what messages say now that were edited or removed. Quotes of them may be read later. */
  changedTexts: Map<string, string>
}

/** Live messages come with whole seconds. */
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
  /** Between these and the others some may be missing. */
  looseIds: string[]
  changedTexts: Record<string, string>
}

const KEPT = 30

/** A text isn't stored twice, and what only this phone knows of a message matters until it's sent. */
const toStored = ({ _uploadProgress, placeholder, ...message }: DialogMessage): StoredMessage => {
  const { _source, _preview, ...sent } = message
  return { ...(message._isUnsent ? message : sent), ...(placeholder !== message.content && { placeholder }) }
}

/** Older versions let a message take the place of somebody else's. Both are read again. */
const isInPlaceOfOther = (message: StoredMessage) => messageKeyOf(message) !== message.tag

const fromStored = (message: StoredMessage): DialogMessage => {
  const restored = { placeholder: message.content, ...message }
  return isMessageOnServer(restored) ? restored : { ...restored, _isUnsent: true } // older versions didn't say so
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
