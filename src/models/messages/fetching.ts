import { map } from 'rxjs'
import type { ChatMessage } from '@/api/rest/records'
import { ApiMessageDeliveryStatus } from '@/core/enums'
import { retryUntilSuccess, stopRetriesWhenRefused } from '@/core/retries'
import { SERVER_TIME_TOLERANCE } from '@/core/server-time'
import { isRecord } from '@/core/utilities/is-record'
import type { Work } from '@/core/work'
import type { DialogHistory } from './dialog-history'
import { apiMessageAdapter, type DialogMessage, fieldsOfFailedMessage, isBeingSent } from './dialog-message'
import { addLocalMessageData } from './local-message-data'
import { MESSAGES_PAGE_SIZE } from './messages-api'
import type { MessagesDeps } from './messages-deps'
import type { MessagesPage } from './messages-page'
import { DELETED_REPLY_MESSAGE_TEXT } from './reply-message'

type FetchWork = Work<MessagesDeps>

/**
 * Two neighbouring pages have one message in common. If this message is missing, there may be a gap between the pages.
 */
const STEP = MESSAGES_PAGE_SIZE - 1

/** Retries a request until it succeeds, or until the server refuses it. */
export const retryUnlessRefused = stopRetriesWhenRefused(retryUntilSuccess)

/** Whether the server's copy of a message is outdated, because the user has sent the failed message again. */
const isOutdated = (held: DialogMessage | undefined, { id, status }: DialogMessage) =>
  held?._isUnsent === true && held.id === id && status !== ApiMessageDeliveryStatus.Delivered

/** Converts the server's records to messages, and leaves out outdated copies. */
const usableIn = (records: readonly ChatMessage[], { messages }: DialogHistory, me: string) =>
  records
    .filter(isRecord)
    .map((record) => apiMessageAdapter(record, me))
    .filter((copy) => !isOutdated(messages.get(copy.tag), copy))

const getMessages = ({ userId, run }: DialogHistory, me: string, omit: number, { apiGetMessages }: MessagesDeps) =>
  apiGetMessages(me, userId, omit).pipe(
    map((records) => {
      if (!records && run.length > 0) throw new Error('The answer says nothing of a chat that has messages')
      return records ?? []
    }),
  )

/** Returns a request that checks whether a new message has arrived on the server. */
export const checkMessageArrival = (dialog: DialogHistory, tag: string, deps: MessagesDeps) => (me: string) =>
  getMessages(dialog, me, 0, deps).pipe(
    map((records) => usableIn(records, dialog, me).some((copy) => copy.tag === tag)),
  )

const readPage = async (dialog: DialogHistory, omit: number, { deps, request }: FetchWork) => {
  const { messages, changedTexts } = dialog
  let askedAt = 0
  let textsBefore = changedTexts
  const ask = (me: string) => {
    askedAt = messages.ask()
    textsBefore = new Map(changedTexts)
    return getMessages(dialog, me, omit, deps)
  }
  /** Applies an edit that arrived while the page was being fetched. */
  const withNewText = (copy: DialogMessage) => {
    const text = changedTexts.get(copy.id)
    if (text === undefined || text === DELETED_REPLY_MESSAGE_TEXT) return copy
    if (text === textsBefore.get(copy.id) || messages.get(copy.tag)) return copy
    return { ...copy, content: text, placeholder: text, meta: { ...copy.meta, edited: true } }
  }
  const records = await request(ask, retryUnlessRefused)
  const listed = usableIn(records, dialog, deps.getCurrentUserId())
    .map(withNewText)
    .flatMap((copy) => addLocalMessageData(dialog, copy) ?? [])
  const page: MessagesPage<DialogMessage> = {
    messages: listed.reverse(),
    askedAt,
    isNewest: omit === 0,
    isOldest: records.length < MESSAGES_PAGE_SIZE,
  }
  return page
}

/**
 * Returns the messages that may or may not be on the server. For example, the user closed the application while it was
 * sending them.
 */
const uncertain = ({ messages, sending }: DialogHistory) =>
  [...messages.unsettled]
    .flatMap((tag) => messages.get(tag) ?? [])
    .filter((message) => isBeingSent(message) && !sending.has(message.tag))

const reachesBackTo = ({ timestamp }: DialogMessage, { messages: [oldest], isOldest }: MessagesPage<DialogMessage>) =>
  isOldest || oldest === undefined || oldest.timestamp < timestamp - SERVER_TIME_TOLERANCE

/**
 * Fetches pages, newest first, until no recent message is missing or outdated. Then marks interrupted messages as
 * failed if the server doesn't have them.
 */
export const fetchMissedMessages = async (dialog: DialogHistory, work: FetchWork) => {
  const { deps, label } = work
  const { run, userId, messages } = dialog
  let outages = run.outages
  let omit = 0
  let oldest: string | undefined
  let inQuestion = uncertain(dialog)
  let isDone = false
  while (!isDone && deps.isOpen(dialog)) {
    const page = await readPage(dialog, omit, work)
    const follows =
      omit === 0
        ? !run.isOvertaken(page)
        : page.messages.some((message) => message.tag === oldest && run.isInPlace(message))
    if (follows && outages === run.outages) {
      deps.addPage(label, { dialog, page, outages })
      isDone = run.isFresh && inQuestion.every((message) => reachesBackTo(message, page))
      oldest = page.messages[0]?.tag
      omit += STEP
    } else {
      // Messages may be missing, or this page is outdated. So the newest page is fetched again.
      outages = run.outages
      omit = 0
      inQuestion = uncertain(dialog)
    }
  }
  // If a message wasn't on the fetched pages, the server doesn't have it.
  for (const { tag } of inQuestion) {
    const message = messages.get(tag)
    if (message && isBeingSent(message) && !dialog.sending.has(tag)) {
      deps.updateMessage(label, { dialog, tag, fields: fieldsOfFailedMessage })
    }
  }
  deps.persist(userId)
}

export const fetchOpenedChat = (dialog: DialogHistory, work: FetchWork) => {
  dialog.run.dropOutdated()
  return fetchMissedMessages(dialog, work)
}

/** Fetches the page before the oldest loaded message. */
const readPageBefore = async (dialog: DialogHistory, work: FetchWork) => {
  const { deps, label } = work
  const { run, userId } = dialog
  for (let omit = run.length - 1; omit > 0; omit -= STEP) {
    const page = await readPage(dialog, omit, work)
    if (!run.reaches(page.messages)) continue // the page is too old, because messages were removed on the server
    deps.addPage(label, { dialog, page })
    deps.persist(userId)
    return
  }
  await fetchMissedMessages(dialog, work)
}

/**
 * Fetches messages that are older than the visible ones. If newer messages are missing, fetches the newer ones first.
 */
export const fetchOlderMessages = async (dialog: DialogHistory, work: FetchWork) => {
  const { run, messages } = dialog
  const oldest = messages.keys.at(-1)
  await work.request(() => work.deps.whenOpened(dialog))
  if (!run.hasNewest) await fetchMissedMessages(dialog, work)
  if (messages.keys.at(-1) === oldest && !run.hasOldest) await readPageBefore(dialog, work)
}
