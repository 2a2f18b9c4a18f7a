import { withQuotedText } from '@/models/chat/quotes'
import type { DialogHistory } from './dialog-history'
import type { DialogMessage } from './dialog-message'
import { DELETED_REPLY_MESSAGE_TEXT } from './reply-message'

/** The fields that identify a message, for example in server events. */
export type MessageIdentity = Pick<DialogMessage, 'id' | 'tag' | 'sender'>

/**
 * Returns the tag of a message that was quoted before the server had it. Such a quote contains the temporary id from
 * the sender's phone.
 */
const firstTagOf = ({ sender }: DialogMessage, quotedId: string) => `${sender}_${quotedId}`
const firstIdOf = ({ tag, sender }: MessageIdentity) => tag.slice(sender.length + 1)

/** Whether a message with this id is known, even if the message was deleted. */
const isServerId = ({ messages, changedTexts }: DialogHistory, id: string) =>
  messages.withId(id) !== undefined || changedTexts.has(id)

const findQuoted = (dialog: DialogHistory, answer: DialogMessage, id: string) =>
  isServerId(dialog, id) ? dialog.messages.withId(id) : dialog.messages.get(firstTagOf(answer, id))

/** The maximum number of edited and removed messages whose new texts a chat remembers for quotes. */
const REMEMBERED = 100

const remember = ({ changedTexts }: DialogHistory, name: string, text: string) => {
  changedTexts.delete(name)
  changedTexts.set(name, text)
  if (changedTexts.size <= REMEMBERED) return
  const [oldest = ''] = changedTexts.keys()
  changedTexts.delete(oldest)
}

/** Returns the reply with the current text of the quoted message. The server doesn't update quotes after an edit. */
export const withUpdatedQuote = (dialog: DialogHistory, answer: DialogMessage) => {
  const { replyMessage } = answer.meta
  if (!replyMessage) return answer
  const { changedTexts } = dialog
  const id = String(replyMessage.id)
  const changed = [id, firstTagOf(answer, id)].find((name) => changedTexts.has(name))
  const text = findQuoted(dialog, answer, id)?.placeholder ?? changedTexts.get(changed ?? '')
  if (text === undefined) return answer
  if (changed !== undefined) changedTexts.set(changed, text)
  return withQuotedText(answer, text)
}

/** After a message was edited or removed, updates the quotes in the replies to this message. */
export const updateQuotesOfMessage = (
  dialog: DialogHistory,
  message: MessageIdentity,
  text: string = DELETED_REPLY_MESSAGE_TEXT,
) => {
  const { messages } = dialog
  const { id, tag, sender } = message
  const firstId = firstIdOf(message)
  const ownAnswers = isServerId(dialog, firstId)
    ? []
    : messages.answersTo(firstId).filter((answer) => answer.sender === sender)
  remember(dialog, id === firstId ? tag : id, text)
  if (ownAnswers.length > 0) remember(dialog, tag, text)
  for (const answer of [...messages.answersTo(id), ...ownAnswers]) messages.adapt(withQuotedText(answer, text))
}

/**
 * Updates all quotes after a page was merged. If the entire chat is loaded, a missing quoted message counts as deleted.
 */
export const updateAllQuotes = (dialog: DialogHistory) => {
  const { messages, run } = dialog
  for (const answer of messages.answers()) {
    const id = String(answer.meta.replyMessage?.id)
    if (run.isComplete && !findQuoted(dialog, answer, id))
      remember(dialog, isServerId(dialog, id) ? id : firstTagOf(answer, id), DELETED_REPLY_MESSAGE_TEXT)
    messages.adapt(withUpdatedQuote(dialog, answer))
  }
}
