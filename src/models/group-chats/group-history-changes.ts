import isEqual from 'fast-deep-equal'
import type { UploadProgress } from '@/api/rest/send-file'
import type { LoadState } from '@/core/framework'
import { MINUTE } from '@/core/utilities/duration'
import type { LoadedMessage } from '@/models/chat/message-window'
import { withQuotedText } from '@/models/chat/quotes'
import { findMessage, type GroupHistory, isPendingOrRejected } from './group-history'
import { type GroupChatMessage, type GroupMessageReference, GroupMessageType, messageKeyOf } from './group-message'

/** A page of a group's messages. Some numbers may be missing, for example because messages were removed. */
export interface GroupMessagesPage {
  from: number
  to: number
  messages: readonly GroupChatMessage[]
  /** The value of the counter `time` when the page was requested. Later changes are newer than the page. */
  askedAt: number
}

interface PagePlace {
  /** Whether no messages are missing after this page. */
  isNewest?: boolean
  /** Whether the chat opens with this page. If so, all older messages are removed from the phone. */
  isOpening?: boolean
}

const isAtLeast = (message: GroupChatMessage | undefined, number: number) =>
  message !== undefined && (message._isUnsent === true || message.number >= number)

const isShown = ({ type }: GroupChatMessage) => type !== GroupMessageType.system

/** Whether two messages have the same content. Only photos and videos have a `localMessageId` to compare. */
const looksLike = (one: GroupChatMessage, other: GroupChatMessage) => {
  const { localMessageId } = one.meta
  if (localMessageId) return localMessageId === other.meta.localMessageId
  return (
    one.text === other.text &&
    one.meta.sticker === other.meta.sticker &&
    one.meta.replyMessageId === other.meta.replyMessageId &&
    one.references[0]?.reference === other.references[0]?.reference
  )
}

/** In ms. The server's copy of a message may be dated this much earlier, because the clocks can differ. */
const TOLERANCE = MINUTE

/** Whether `message` may be the server's copy of the unsent message `copy`. */
const mayBe = (copy: GroupChatMessage, message: GroupChatMessage) =>
  copy._leftAfter !== undefined &&
  copy._leftAfter < message.number &&
  copy.senderId === message.senderId &&
  !(Date.parse(message.createdAt) < Date.parse(copy.createdAt) - TOLERANCE) &&
  looksLike(copy, message)

const waitingIn = ({ messages }: GroupHistory) => [...messages.unsettled].flatMap((key) => messages.get(key) ?? [])

/** Finds the unsent message on the phone that has arrived on the server as `message`. */
const copyOf = (history: GroupHistory, message: GroupChatMessage) =>
  waitingIn(history).find(
    // If the unsent message already has an id on the server, `message` is another message with the same content.
    (copy) => mayBe(copy, message) && ![...history.keys.values()].includes(copy.id),
  )

/** Whether a message with the same content was sent, and the server hasn't confirmed that message yet. */
export const hasPendingDuplicate = (history: GroupHistory, message: GroupChatMessage) =>
  waitingIn(history).some(
    (other) => other.id !== message.id && other._leftAfter !== undefined && looksLike(other, message),
  )

const wasRemoved = ({ messages: { inside }, keys }: GroupHistory, { id }: GroupChatMessage, since = 0) =>
  inside.removedAt(keys.get(id) ?? id) > since

const withLocalFile = ([reference, ...others]: GroupMessageReference[], held: GroupChatMessage) => {
  const { _source, _preview } = held.references[0] ?? {}
  if (!reference) return others
  return [{ ...reference, ...(_source && { _source }), ...(_preview && { _preview }) }, ...others]
}

/** Adds local data, such as the path of a photo, to a message from the server. */
const accept = (history: GroupHistory, message: GroupChatMessage, copy = copyOf(history, message)) => {
  const held = findMessage(history, message.id) ?? copy
  // The message keeps the key from this phone, even if the message isn't loaded.
  const formerKey = history.keys.get(message.id)
  if (!held) return formerKey ? { ...message, _key: formerKey } : message
  const { _key, _isUnsent, _linkPreview } = held
  if (_key) history.keys.set(message.id, _key)
  return {
    ...message,
    meta: _isUnsent ? { ...held.meta, ...message.meta } : message.meta,
    ...(_key && { _key }),
    ...(_linkPreview && { _linkPreview }),
    references: withLocalFile(message.references, held),
  }
}

/** Adds a message from the server. `copy` is the unsent message on the phone, if the new message replaces one. */
const receive = (history: GroupHistory, record: GroupChatMessage, copy?: GroupChatMessage) => {
  const { messages, span } = history
  if (span.isUpToDate) span.to = Math.max(span.to, record.number)
  if (!isShown(record) || record.number < span.from) return
  // Ignores messages that were removed, or that are already loaded. The loaded copy may be newer.
  if (findMessage(history, record.id) || wasRemoved(history, record)) return
  const message = accept(history, record, copy)
  if (messages.get(messageKeyOf(message))) messages.move(message)
  else messages.put(message)
}

interface InGroup {
  history: GroupHistory
}

interface OneMessage extends InGroup {
  key: string
}

export const addMessage = ({ history, message }: InGroup & { message: GroupChatMessage }) =>
  message._isUnsent ? history.messages.put(message) : receive(history, message)

/** Replaces an unsent message with the one from the response. A server event may have done this already. */
export const replaceUnsentMessage = ({ history, key, message }: OneMessage & { message: GroupChatMessage }) => {
  const { messages } = history
  const waiting = () => (messages.get(key)?._isUnsent ? messages.get(key) : undefined)
  receive(history, message, waiting())
  if (waiting()) messages.remove(key)
}

/** Replaces the loaded messages in the range of a page. Keeps messages that have changed since the request. */
export const mergeGroupMessagesPage = ({
  history,
  page,
  ...place
}: InGroup & { page: GroupMessagesPage } & PagePlace) => {
  const { messages, span } = history
  const { inside } = messages
  // Ignores the page if there would be a gap after it, because later messages were removed from the phone.
  if (page.to + 1 < span.from) return
  const isJoined = !place.isOpening && page.from <= span.to + 1
  const placeOf = (number: number) => {
    const found = inside.order.findIndex((key) => isAtLeast(messages.get(key), number))
    return found < 0 ? inside.order.length : found
  }
  const start = placeOf(page.from)
  const end = placeOf(place.isNewest ? Number.POSITIVE_INFINITY : page.to + 1)
  const isNews = ({ changedAt }: LoadedMessage<GroupChatMessage>) => changedAt > page.askedAt
  const listed = page.messages
    .filter((record) => isShown(record) && !wasRemoved(history, record, page.askedAt))
    .map((record) => accept(history, record))
    .map((message): LoadedMessage<GroupChatMessage> => {
      const held = inside.entry(messageKeyOf(message))
      const isUpToDate = held && !held.message._isUnsent && (isNews(held) || isEqual(held.message, message))
      return isUpToDate ? held : { message, changedAt: page.askedAt }
    })
  const keys = new Set(listed.map(({ message }) => messageKeyOf(message)))
  const news = inside.order.slice(start, end).flatMap((key) => {
    const held = keys.has(key) ? undefined : inside.entry(key)
    return held && isNews(held) ? [held] : []
  })
  const entries = [...listed, ...news].sort((one, other) => one.message.number - other.message.number)
  inside.replace(isJoined ? start : 0, end, entries)
  span.from = isJoined ? Math.min(span.from, page.from) : page.from
  span.to = isJoined ? Math.max(span.to, page.to) : page.to
  span.isUpToDate ||= place.isNewest === true
  if (!isJoined) span.knownFrom = page.from
  else if (page.to + 1 >= span.knownFrom) span.knownFrom = Math.min(span.knownFrom, page.from)
}

/** Call this when the connection is lost, because the phone misses changes from then on. */
export const markMessagesOutdated = ({ history }: InGroup) => {
  history.span.isUpToDate = false
  history.span.knownFrom = history.span.to + 1
  history.breaks += 1
}

export const setMessagesLoadStates = ({ history, loads }: InGroup & { loads: Partial<GroupHistory['loads']> }) => {
  history.loads = { ...history.loads, ...loads }
}

/** Sets the load state of this fetch, and of earlier fetches that are unfinished or have failed. */
export const setNewestMessagesLoadState = ({ history, loadState }: InGroup & { loadState: LoadState }) => {
  const { initial, refresh } = history.loads
  setMessagesLoadStates({
    history,
    loads: {
      initial: isPendingOrRejected(initial) ? loadState : initial,
      refresh: isPendingOrRejected(refresh) ? loadState : refresh,
    },
  })
}

const change = ({ history: { messages }, key }: OneMessage, fields: Partial<GroupChatMessage>) => {
  const held = messages.get(key)
  if (held) messages.put({ ...held, ...fields })
}

export const updateMessage = ({ fields, ...message }: OneMessage & { fields: Partial<GroupChatMessage> }) =>
  change(message, fields)

/** Sets the progress of an upload. Does nothing if the message was sent in the meantime. */
export const updateProgress = ({ progress, ...message }: OneMessage & { progress: UploadProgress }) => {
  if (message.history.messages.unsettled.has(message.key)) change(message, { _uploadProgress: progress })
}

/** Changes a message, and the quotes in the replies to it. The path of a local file stays the same. */
export const editMessage = ({ history, id, fields }: InGroup & { id: string; fields: Partial<GroupChatMessage> }) => {
  const { messages, keys } = history
  const held = messages.get(keys.get(id) ?? id)
  if (held) {
    const references = withLocalFile(fields.references ?? held.references, held)
    messages.put({ ...held, ...fields, references, meta: { ...held.meta, ...fields.meta, wasUpdated: true } })
  }
  const { text } = fields
  if (text) for (const answer of messages.answersTo(id)) messages.adapt(withQuotedText(answer, text))
}

/** Removes a message. Replies to this message then show that it was deleted. */
export const removeMessage = ({ history: { messages, keys }, id }: InGroup & { id: string }) => {
  messages.remove(keys.get(id) ?? id)
  for (const message of messages.answersTo(id)) {
    const { replyMessage: _, ...meta } = message.meta
    if (!meta.replyMessageWasDeleted) messages.adapt({ ...message, meta: { ...meta, replyMessageWasDeleted: true } })
  }
}
