import type { MessageReaction } from '@/api/rest/records'
import type { UploadProgress } from '@/api/rest/send-file'
import type { DialogHistory } from './dialog-history'
import { type DialogMessage, isBeingSent } from './dialog-message'
import type { MessagesError } from './messages-error'
import type { MessagesPage } from './messages-page'
import { type MessageIdentity, updateAllQuotes, updateQuotesOfMessage } from './quotes'

export interface MessagesState {
  /** By the other person's id. */
  users: ReadonlyMap<string, DialogHistory>
  /** Whose chat was looked at last. */
  openUserId?: string
  /** The last failure, until somebody has dealt with it. */
  error?: MessagesError
}

interface InDialog {
  dialog: DialogHistory
}

interface OneMessage extends InDialog {
  tag: string
}

const change = ({ dialog: { messages }, tag }: OneMessage, fields: Partial<DialogMessage>) => {
  const held = messages.get(tag)
  if (held) messages.put({ ...held, ...fields })
}

/** Each to its place in time. */
export const addMessages = ({ dialog, messages }: InDialog & { messages: readonly DialogMessage[] }) => {
  for (const message of messages) {
    dialog.run.add(message)
    dialog.firstOutgoingMessageSent ||= message.outgoing
  }
}

/** The server has told of a message by itself. A page may have brought it already: then there is nothing to add. */
export const receiveMessage = ({
  dialog,
  copy,
  message,
}: InDialog & { copy: DialogMessage; message?: DialogMessage }) => {
  if (message) addMessages({ dialog, messages: [message] })
  dialog.run.hear(copy)
}

/** What the server lists, read from the newest message down to here when `doubts` tells so. */
export const addMessagesPage = ({
  dialog,
  page,
  doubts,
}: InDialog & { page: MessagesPage<DialogMessage>; doubts?: number }) => {
  for (const message of dialog.run.takeOver(page, doubts)) updateQuotesOfMessage(dialog, message)
  updateAllQuotes(dialog)
  dialog.firstOutgoingMessageSent ||= page.messages.some(({ outgoing }) => outgoing)
}

/** Where it stands. */
export const updateMessage = ({ fields, ...message }: OneMessage & { fields: Partial<DialogMessage> }) =>
  change(message, fields)

/** The last report may come after the message has arrived, or failed. */
export const updateProgress = ({ progress, ...message }: OneMessage & { progress: UploadProgress }) => {
  const held = message.dialog.messages.get(message.tag)
  if (held && isBeingSent(held)) change(message, { _uploadProgress: progress })
}

/** Somebody's message, whether or not it is held. */
interface AnyMessage extends InDialog {
  message: MessageIdentity
}

export const editMessage = ({ dialog, message, content }: AnyMessage & Pick<DialogMessage, 'content'>) => {
  const { tag } = message
  const { meta } = dialog.messages.get(tag) ?? {}
  change({ dialog, tag }, { content, meta: { ...meta, edited: true }, placeholder: content })
  updateQuotesOfMessage(dialog, message, content)
}

export const removeMessage = ({ dialog, message }: AnyMessage) => {
  dialog.messages.remove(message.tag)
  updateQuotesOfMessage(dialog, message)
}

export const markAsRead = (message: OneMessage) => change(message, { read: true })

/** Everything that this person wrote was read; so were the messages before one that has been read already. */
export const readAllUnreadMessages = ({ dialog: { messages }, sender }: InDialog & { sender: string }) => {
  for (const message of messages) {
    if (message.sender !== sender || message._isUnsent) continue
    if (message.read) return
    messages.put({ ...message, read: true })
  }
}

export const setReactions = ({ reactions, ...message }: OneMessage & { reactions: MessageReaction[] }) =>
  change(message, { reactions })

export const setChatIsLoading = ({
  dialog: { reads },
  part,
  isLoading,
}: InDialog & { part: 'newest' | 'older'; isLoading: boolean }) => {
  if (isLoading) reads.set(part, Date.now())
  else reads.delete(part)
}
