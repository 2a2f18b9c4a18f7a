import type { MessageReaction } from '@/api/rest/records'
import type { UploadProgress } from '@/api/rest/send-file'
import type { DialogHistory } from './dialog-history'
import { type DialogMessage, isBeingSent } from './dialog-message'
import type { MessagesError } from './messages-error'
import type { MessagesPage } from './messages-page'
import { type MessageIdentity, updateAllQuotes, updateQuotesOfMessage } from './quotes'

export interface MessagesState {
  /** The chats in memory, by the other person's id. */
  users: ReadonlyMap<string, DialogHistory>
  /** The id of the other person in the most recently opened chat. */
  openUserId?: string
  /** The newest error. After a failed upload, the chat resets this error and shows an alert. */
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

/** Adds messages at the right positions. Skips outdated messages, and messages that will be fetched later. */
export const addMessages = ({ dialog, messages }: InDialog & { messages: readonly DialogMessage[] }) => {
  for (const message of messages) {
    dialog.run.add(message)
    dialog.firstOutgoingMessageSent ||= message.outgoing
  }
}

/** Handles a server event with a message. `message` is undefined if there is no new message to add. */
export const receiveMessage = ({
  dialog,
  copy,
  message,
}: InDialog & { copy: DialogMessage; message?: DialogMessage }) => {
  if (message) addMessages({ dialog, messages: [message] })
  dialog.run.receive(copy)
}

/**
 * Merges a fetched page into the chat. `outages` is the number of outages before the fetch began. Leave it out if the
 * user has scrolled to this page.
 */
export const addMessagesPage = ({
  dialog,
  page,
  outages,
}: InDialog & { page: MessagesPage<DialogMessage>; outages?: number }) => {
  for (const message of dialog.run.mergePage(page, outages)) updateQuotesOfMessage(dialog, message)
  updateAllQuotes(dialog)
  dialog.firstOutgoingMessageSent ||= page.messages.some(({ outgoing }) => outgoing)
}

/** Changes some fields of a message, but not its position in the chat. */
export const updateMessage = ({ fields, ...message }: OneMessage & { fields: Partial<DialogMessage> }) =>
  change(message, fields)

/** Sets the progress of an upload. Does nothing if the message is no longer being sent. */
export const updateProgress = ({ progress, ...message }: OneMessage & { progress: UploadProgress }) => {
  const held = message.dialog.messages.get(message.tag)
  if (held && isBeingSent(held)) change(message, { _uploadProgress: progress })
}

/** Identifies a message, even if the message isn't loaded. */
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

/** Marks the sender's messages as read, newest first. Stops at the first message that is already read. */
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
