import type { WsEventPayloads, WsEventType } from '@/api/events'
import { strings } from '@/resources/strings'
import type { UserEvent } from '../people/user-event'

type MessageRemoved = WsEventPayloads[WsEventType.MessageRemoved]
type MessageUpdated = WsEventPayloads[WsEventType.MessageUpdated]

/** The chat as the list shows it once a message has changed; nothing when that wasn't its last one. */
export const updateLastMessage = (chat: UserEvent | undefined, change: MessageRemoved | MessageUpdated) => {
  const { id, isLast, lastMessage } = change
  if (!isLast || chat?.payload?.id !== id) return undefined
  const isEdited = 'sent' in change && change.sent
  const text = isEdited ? change.text : (lastMessage?.text ?? strings['deleted-message'])
  const meta = isEdited ? chat.payload.meta : {} // of the message that is the last one now only the text is known
  return { ...chat, payload: { ...chat.payload, ...lastMessage, meta, text } }
}
