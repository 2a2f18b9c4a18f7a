import { EMPTY, from, map, type Observable, of, switchMap, timeout } from 'rxjs'
import { logUploadError, sendFile } from '@/api/rest/send-file'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { isServerRefusal, statusOf } from '@/core/errors'
import { LoggerMessages } from '@/core/logger'
import { makeSure } from '@/core/make-sure'
import { rendered$ } from '@/core/rendered'
import type { Work } from '@/core/work'
import type { DialogHistory } from './dialog-history'
import { type DialogMessage, fieldsOfFailedMessage, isBeingSent } from './dialog-message'
import { checkMessageArrival, retryUnlessRefused } from './fetching'
import { schemas } from './message-kinds'
import type { MessagesDeps } from './messages-deps'
import { MessagesError, sendingErrorOf } from './messages-error'
import { createMessageRequestBody, isUploadPending } from './outgoing-message'
import type { PendingMessageChange } from './pending-message-changes'

type SendingWork = Work<MessagesDeps>

/** In ms. A message is stored before it is sent. If storing takes longer than this, the message is sent anyway. */
const LONGEST_STORING = 1000

const upload = async (dialog: DialogHistory, message: DialogMessage, { deps, label, request }: SendingWork) => {
  const { tag, type, _source: uri = '', _file: file = { name: '', type: '' } } = message
  const basename = await request((me) =>
    sendFile(
      { uri, ...file },
      (form) => deps.apiPostMedia(me, dialog.userId, form),
      (progress) => deps.updateProgress(label, { dialog, tag, progress }),
    ),
  )
  const meta = { ...message.meta, reference: schemas[type] + basename }
  deps.updateMessage(label, { dialog, tag, fields: { content: basename, meta, _file: undefined } })
}

/** Posts the message. Resolves when the server certainly has the message, or if the message was removed before. */
const post = (dialog: DialogHistory, tag: string, stored: Promise<boolean>, work: SendingWork) => {
  const { messages, userId } = dialog
  const { deps, request } = work
  const write = (me: string) =>
    from(stored).pipe(
      timeout({ first: LONGEST_STORING, with: () => of(false) }),
      switchMap(() => {
        const message = messages.get(tag) // the user may have edited the message in the meantime
        return message
          ? deps.apiPostMessage(me, userId, createMessageRequestBody(message)).pipe(withNetworkTimeout())
          : EMPTY
      }),
    )
  const confirmed$ = messages.message$(tag).pipe(map((message) => message && !isBeingSent(message)))
  return request(() =>
    deps.sendInOrder(userId, () =>
      makeSure(work, { write, check: checkMessageArrival(dialog, tag, deps), confirmed$, isClear: isServerRefusal }),
    ),
  )
}

/**
 * Uploads the file of a photo or video message, and posts the message. After a successful upload, a retry doesn't
 * upload the file again.
 */
export const deliverMessage = async (
  dialog: DialogHistory,
  tag: string,
  work: SendingWork,
  onUploaded?: () => void,
) => {
  const { deps, label, request, hasFailed } = work
  const { messages, userId, sending } = dialog
  sending.add(tag)
  let stored = deps.persist(userId) // the user may close the application before the message is sent
  try {
    await request(() => rendered$)
    const message = messages.get(tag)
    if (message && isUploadPending(message)) {
      await upload(dialog, message, work)
      stored = deps.persist(userId)
    }
    onUploaded?.()
    await post(dialog, tag, stored, work)
    const taken = messages.get(tag)
    if (taken && isBeingSent(taken)) deps.updateMessage(label, { dialog, tag, fields: { _isTaken: true } })
  } catch (reason) {
    const message = messages.get(tag)
    if (!message || !isBeingSent(message)) return // no error to show: the message was removed or has arrived
    if (isUploadPending(message)) logUploadError(LoggerMessages.UploadMediaError, reason)
    deps.updateMessage(label, { dialog, tag, fields: fieldsOfFailedMessage })
    deps.setError(label, { error: sendingErrorOf({ ...message, ...fieldsOfFailedMessage }) ?? MessagesError.Unknown })
    deps.persist(userId)
    hasFailed()
  } finally {
    sending.delete(tag)
  }
}

const sendChange = (
  me: string,
  { userId, message, what }: PendingMessageChange,
  deps: MessagesDeps,
): Observable<unknown> => {
  const { id, sender, recipient } = message
  if ('isRemovedForBoth' in what) return deps.apiDeleteMessage(me, userId, id)
  if ('reactionTypes' in what) return deps.apiPutMessageReaction(sender, recipient, id, what.reactionTypes)
  return deps.apiPatchMessage(me, userId, id, what)
}

/**
 * Sends an edit, a removal or a reaction that the chat already shows. Retries until the server accepts or refuses the
 * change, or a newer change replaces it.
 */
export const sendMessageChange = async (
  { run }: DialogHistory,
  change: PendingMessageChange,
  { deps, request }: SendingWork,
) => {
  const { changes } = deps
  const sendLatest = (me: string) => (changes.isLatest(change) ? sendChange(me, change, deps) : EMPTY)
  changes.put(change)
  try {
    await request((me) => deps.sendInOrder(change.message.tag, () => sendLatest(me)), retryUnlessRefused)
  } catch (error) {
    run.markOlderOutdated()
    throw error
  } finally {
    changes.settle(change)
  }
}

export const sendMessageRemoval = async (dialog: DialogHistory, change: PendingMessageChange, work: SendingWork) => {
  const { removed, messages } = dialog
  const { tag } = change.message
  try {
    await sendMessageChange(dialog, change, work)
  } catch (error) {
    if (statusOf(error) !== 404) throw error // status 404 means that the server no longer has the message
  } finally {
    removed.delete(tag)
    // Removes the message again. Otherwise, the response to an earlier request could add it to the chat.
    messages.remove(tag)
  }
}

/** Shows a new message at once, and sends it to the server. */
export const sendNewMessage = (
  dialog: DialogHistory,
  message: DialogMessage,
  screen: string | undefined,
  work: SendingWork,
) => {
  const isFirst = !dialog.firstOutgoingMessageSent
  work.deps.addMessages(work.label, { dialog, messages: [message] })
  return deliverMessage(dialog, message.tag, work, () => {
    const sent = { attendeeId: dialog.userId, contentType: message.type, chatType: 'personal', screen } as const
    Annals.trackMessage(AnnalsEvents.SendMessage5, sent)
    if (isFirst) Annals.trackEvent(AnnalsEvents.SendFirstOutgoingMessage, sent)
  })
}
