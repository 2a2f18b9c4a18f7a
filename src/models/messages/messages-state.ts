import type { MessageReaction } from '@/api/rest/records'
import type { UploadProgress } from '@/api/rest/send-file'
import { renewQuotes } from '@/models/chat/quotes'
import type { DialogHistory } from './dialog-history'
import { type DialogMessage, isOnItsWay } from './dialog-message'
import type { MessagesError } from './messages-error'
import type { Page } from './page'
import { DELETED_REPLY_MESSAGE_TEXT } from './reply-message'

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

/** What the server lists, read from the newest message down to here when `doubts` tells so. */
export const addPage = ({ dialog, page, doubts }: InDialog & { page: Page<DialogMessage>; doubts?: number }) => {
  dialog.run.takeOver(page, doubts)
  dialog.firstOutgoingMessageSent ||= page.messages.some(({ outgoing }) => outgoing)
}

/** Where it stands. */
export const updateMessage = ({ fields, ...message }: OneMessage & { fields: Partial<DialogMessage> }) =>
  change(message, fields)

/** The last report may come after the message has arrived, or failed. */
export const updateProgress = ({ progress, ...message }: OneMessage & { progress: UploadProgress }) => {
  const held = message.dialog.messages.get(message.tag)
  if (held && isOnItsWay(held)) change(message, { _uploadProgress: progress })
}

/** Who answered before the server had the message knows it by its first id, of which its tag was made. */
const knownAs =
  ({ id, tag, sender }: DialogMessage) =>
  (quotedId: string) =>
    quotedId === id || `${sender}_${quotedId}` === tag

export const editMessage = (edited: OneMessage & Pick<DialogMessage, 'content' | 'meta'>) => {
  const { dialog, tag, content, meta } = edited
  change(edited, { content, meta, placeholder: content })
  const message = dialog.messages.get(tag)
  if (message) renewQuotes(dialog.messages, knownAs(message), content)
}

export const removeMessage = ({ dialog, tag }: OneMessage) => {
  const message = dialog.messages.get(tag)
  dialog.messages.remove(tag)
  if (message) renewQuotes(dialog.messages, knownAs(message), DELETED_REPLY_MESSAGE_TEXT)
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

export const setIsLoading = ({
  dialog: { reads },
  part,
  isLoading,
}: InDialog & { part: 'newest' | 'older'; isLoading: boolean }) => {
  if (isLoading) reads.set(part, Date.now())
  else reads.delete(part)
}
