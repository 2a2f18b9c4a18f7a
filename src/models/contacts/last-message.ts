import type { WsEventPayloads, WsEventType } from '@/api/events'
import { strings } from '@/resources/strings'
import type { UserEvent } from '../people/user-event'

type MessageRemoved = WsEventPayloads[WsEventType.MessageRemoved]
type MessageUpdated = WsEventPayloads[WsEventType.MessageUpdated]

/** Returns a chat after a change of its newest message. Undefined if another message was changed. */
export const updateLastMessage = (chat: UserEvent | undefined, change: MessageRemoved | MessageUpdated) => {
  const { id, isLast, lastMessage } = change
  if (!isLast || chat?.payload?.id !== id) return undefined
  const isEdited = 'sent' in change && change.sent
  const text = isEdited ? change.text : (lastMessage?.text ?? strings['deleted-message'])
  // After a removal, an older message is the newest one. The server doesn't send its `meta`, so `meta` is empty.
  const meta = isEdited ? chat.payload.meta : {}
  return { ...chat, payload: { ...chat.payload, ...lastMessage, meta, text } }
}
