import { withQuotedText } from '@/models/chat/quotes'
import type { DialogHistory } from './dialog-history'
import type { DialogMessage } from './dialog-message'
import { DELETED_REPLY_MESSAGE_TEXT } from './reply-message'

/** What names a message in events and in quotes. */
export type MessageIdentity = Pick<DialogMessage, 'id' | 'tag' | 'sender'>

/**
 * Who answered a message of their own before the server had it knows it by its first id, of which its tag was made. Nobody
 * else does: in their answers that id may be another message's.
 */
const firstTagOf = ({ sender }: DialogMessage, quotedId: string) => `${sender}_${quotedId}`
const firstIdOf = ({ tag, sender }: MessageIdentity) => tag.slice(sender.length + 1)

/** Tags can be made up. What is known as the server's id of a message names no other one, also when that is gone. */
const isServerId = ({ messages, changedTexts }: DialogHistory, id: string) =>
  messages.withId(id) !== undefined || changedTexts.has(id)

const findQuoted = (dialog: DialogHistory, answer: DialogMessage, id: string) =>
  isServerId(dialog, id) ? dialog.messages.withId(id) : dialog.messages.get(firstTagOf(answer, id))

/** Of how many changed messages a chat knows what they say, also when it doesn't hold them. */
const REMEMBERED = 100

const remember = ({ changedTexts }: DialogHistory, name: string, text: string) => {
  changedTexts.delete(name)
  changedTexts.set(name, text)
  if (changedTexts.size <= REMEMBERED) return
  const [oldest = ''] = changedTexts.keys()
  changedTexts.delete(oldest)
}

/** The server keeps a quote as it was written. Here it says what the quoted message says now, as far as that is known. */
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

/** A message says something else now, or nothing any more. It may not be held, unlike an answer to it. */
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
 * A page may have brought answers, what they quote, or the news that it is gone. Where the whole chat is held, what is
 * missing was deleted, or couldn't be sent at once: then it comes later, and its first id is no server's id.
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
