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

/** Each page takes in a message of the one before. Where that is missing, others may be, too. */
const STEP = MESSAGES_PAGE_SIZE - 1

/** A refusal is an answer, too. */
export const retryUnlessRefused = stopRetriesWhenRefused(retryUntilSuccess)

/** Of a message that is being sent again the server still lists the copy that it refused. */
const isOutdated = (held: DialogMessage | undefined, { id, status }: DialogMessage) =>
  held?._isUnsent === true && held.id === id && status !== ApiMessageDeliveryStatus.Delivered

/** What the server says now, of messages that this phone may know otherwise. */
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

/** Whether the server has what was sent to it a moment ago. */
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
  /** Somebody has edited it while the answer was on its way. One that is held says so already. */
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
 * Left on their way, but not being sent: the application ended in the middle, or nothing was heard for a while. What the
 * server lists tells whether they have arrived.
 */
const uncertain = ({ messages, sending }: DialogHistory) =>
  [...messages.unsettled]
    .flatMap((tag) => messages.get(tag) ?? [])
    .filter((message) => isBeingSent(message) && !sending.has(message.tag))

const reachesBackTo = ({ timestamp }: DialogMessage, { messages: [oldest], isOldest }: MessagesPage<DialogMessage>) =>
  isOldest || oldest === undefined || oldest.timestamp < timestamp - SERVER_TIME_TOLERANCE

/** Reads from the newest message back, until nothing recent is missing, out of date or uncertain. */
export const fetchMissedMessages = async (dialog: DialogHistory, work: FetchWork) => {
  const { deps, label } = work
  const { run, userId, messages } = dialog
  let doubts = run.doubts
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
    if (follows && doubts === run.doubts) {
      deps.addPage(label, { dialog, page, doubts })
      isDone = run.isFresh && inQuestion.every((message) => reachesBackTo(message, page))
      oldest = page.messages[0]?.tag
      omit += STEP
    } else {
      doubts = run.doubts
      omit = 0
      inQuestion = uncertain(dialog)
    }
  }
  for (const { tag } of inQuestion) {
    const message = messages.get(tag)
    if (message && isBeingSent(message) && !dialog.sending.has(tag)) {
      deps.updateMessage(label, { dialog, tag, fields: fieldsOfFailedMessage })
    }
  }
  deps.persist(userId)
}

export const fetchOpenedChat = (dialog: DialogHistory, work: FetchWork) => {
  dialog.run.letGoOfDoubtful()
  return fetchMissedMessages(dialog, work)
}

/** Reads the page before the oldest message held. */
const readPageBefore = async (dialog: DialogHistory, work: FetchWork) => {
  const { deps, label } = work
  const { run, userId } = dialog
  for (let omit = run.length - 1; omit > 0; omit -= STEP) {
    const page = await readPage(dialog, omit, work)
    if (!run.reaches(page.messages)) continue // messages were removed that this phone doesn't know of yet
    deps.addPage(label, { dialog, page })
    deps.persist(userId)
    return
  }
  await fetchMissedMessages(dialog, work)
}

/** Brings what is older than all that is shown. What is read from the newest message on may have done so already. */
export const fetchOlderMessages = async (dialog: DialogHistory, work: FetchWork) => {
  const { run, messages } = dialog
  const oldest = messages.keys.at(-1)
  await work.request(() => work.deps.whenOpened(dialog))
  if (!run.isWhole) await fetchMissedMessages(dialog, work)
  if (messages.keys.at(-1) === oldest && !run.hasOldest) await readPageBefore(dialog, work)
}
