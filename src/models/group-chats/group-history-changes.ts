import isEqual from 'fast-deep-equal'
import type { UploadProgress } from '@/api/rest/send-file'
import type { LoadState } from '@/core/framework'
import { MINUTE } from '@/core/utilities/duration'
import type { LoadedMessage } from '@/models/chat/message-window'
import { withQuotedText } from '@/models/chat/quotes'
import { findMessage, type GroupHistory, isPendingOrRejected } from './group-history'
import { type GroupChatMessage, type GroupMessageReference, GroupMessageType, messageKeyOf } from './group-message'

/** What the group has between two numbers. Removed messages and cards for others are missing. */
export interface GroupMessagesPage {
  from: number
  to: number
  messages: readonly GroupChatMessage[]
  /** When it was asked for, by the window's `time`: what has changed since is newer than the page. */
  askedAt: number
}

interface PagePlace {
  /** It reaches up to the last message that there was when it was asked for. */
  isNewest?: boolean
  /** The chat opens with it: what lies below is read again. */
  isOpening?: boolean
}

const isAtLeast = (message: GroupChatMessage | undefined, number: number) =>
  message !== undefined && (message._isUnsent === true || message.number >= number)

const isShown = ({ type }: GroupChatMessage) => type !== GroupMessageType.system

/** Texts carry no mark by which to know them again. */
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

/** How far a phone's idea of the service's time may be from it, and more. */
const TOLERANCE = MINUTE

/** The same may have been written on another phone before, unheard by this one. */
const mayBe = (copy: GroupChatMessage, message: GroupChatMessage) =>
  copy._leftAfter !== undefined &&
  copy._leftAfter < message.number &&
  copy.senderId === message.senderId &&
  !(Date.parse(message.createdAt) < Date.parse(copy.createdAt) - TOLERANCE) &&
  looksLike(copy, message)

const waitingIn = ({ messages }: GroupHistory) => [...messages.unsettled].flatMap((key) => messages.get(key) ?? [])

/** The copy that this phone shows of a message until it hears of it. */
const copyOf = (history: GroupHistory, message: GroupChatMessage) =>
  waitingIn(history).find(
    (copy) => mayBe(copy, message) && ![...history.keys.values()].includes(copy.id), // else it is another one's already
  )

/** Whether one that has left can't be told from this one, and nobody knows yet what has become of it. */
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

/** A message of the service's, with what this phone alone knows of it. */
const accept = (history: GroupHistory, message: GroupChatMessage, copy = copyOf(history, message)) => {
  const held = findMessage(history, message.id) ?? copy
  const formerKey = history.keys.get(message.id) // held until newer ones took its place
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

/** The service has told of one message. `copy`: what it was until now, where that is known. */
const receive = (history: GroupHistory, record: GroupChatMessage, copy?: GroupChatMessage) => {
  const { messages, span } = history
  if (span.isUpToDate) span.to = Math.max(span.to, record.number)
  if (!isShown(record) || record.number < span.from) return
  if (findMessage(history, record.id) || wasRemoved(history, record)) return // it may have been edited since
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

/** The answer to a sending. Its event may have come before, and so may that of the same text from another phone. */
export const replaceUnsentMessage = ({ history, key, message }: OneMessage & { message: GroupChatMessage }) => {
  const { messages } = history
  const waiting = () => (messages.get(key)?._isUnsent ? messages.get(key) : undefined)
  receive(history, message, waiting())
  if (waiting()) messages.remove(key)
}

/** Puts a page in the place of what was held for its numbers. `isNewest`: up to the last message there is. */
export const mergeGroupMessagesPage = ({
  history,
  page,
  ...place
}: InGroup & { page: GroupMessagesPage } & PagePlace) => {
  const { messages, span } = history
  const { inside } = messages
  if (page.to + 1 < span.from) return // what lay above it has gone since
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

/** Messages may come unheard from now on. */
export const markMessagesOutdated = ({ history }: InGroup) => {
  history.span.isUpToDate = false
  history.span.knownFrom = history.span.to + 1
  history.breaks += 1
}

export const setMessagesLoadStates = ({ history, loads }: InGroup & { loads: Partial<GroupHistory['loads']> }) => {
  history.loads = { ...history.loads, ...loads }
}

/** Also for the reads that this one has replaced. */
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

/** The last report may come after the message has arrived. */
export const updateProgress = ({ progress, ...message }: OneMessage & { progress: UploadProgress }) => {
  if (message.history.messages.unsettled.has(message.key)) change(message, { _uploadProgress: progress })
}

/** Those who quote the message say what it says now. Files of this phone stay with it. */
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

/** Those who quote it tell that it is gone. */
export const removeMessage = ({ history: { messages, keys }, id }: InGroup & { id: string }) => {
  messages.remove(keys.get(id) ?? id)
  for (const message of messages.answersTo(id)) {
    const { replyMessage: _, ...meta } = message.meta
    if (!meta.replyMessageWasDeleted) messages.adapt({ ...message, meta: { ...meta, replyMessageWasDeleted: true } })
  }
}
