import { dialogPhotoPath, dialogVideoPath } from '@/api/media/media-paths'
import { api } from '@/api/rest'
import type { QuotedMessage } from '@/api/rest/records'
import { MessageType } from '@/core/enums'
import { strings } from '@/resources/strings'
import type { DialogMessage } from './dialog-message'
import { schemas } from './message-kinds'

export const DELETED_REPLY_MESSAGE_TEXT = strings['deleted-message']
export const STICKERS_TEXT = strings['sent-a-sticker']

/** In points. Whoever reads the quote has a screen of their own, so it isn't fitted to this one. */
const QUOTED_PICTURE = 32

const pictureAddress = (path: string) => `${api.server}${path}.${QUOTED_PICTURE}x${QUOTED_PICTURE}`

const quoted = ({ type, sender, recipient, content, meta }: DialogMessage) => {
  if (meta.sticker) return { text: content, reference: `sticker/${meta.sticker}` }
  if (type === MessageType.Gif) return { reference: meta.reference }
  if (type === MessageType.Photo)
    return { reference: schemas.photo + pictureAddress(dialogPhotoPath(sender, recipient, content)) }
  if (type === MessageType.Video)
    return { reference: schemas.video + pictureAddress(dialogVideoPath(sender, recipient, content, true)) }
  return { text: content }
}

interface Quote {
  /** The other person, who may have written the message. */
  userId: string
  username?: string
  myName: string
  message?: DialogMessage
}

/** What an answer says of the message that it is about; nothing while the other person's name isn't known. */
export const getReplyMessage = ({ userId, username, myName, message }: Quote): QuotedMessage | undefined =>
  message && username
    ? { id: message.id, userName: message.sender === userId ? username : myName, ...quoted(message) }
    : undefined

/** What a quote is drawn as; nothing when it says nothing. */
export const getReplyMessageType = ({ text, reference }: Partial<QuotedMessage>) => {
  if (text && (!reference || text === DELETED_REPLY_MESSAGE_TEXT || text === STICKERS_TEXT)) return MessageType.Text
  const pictures = [MessageType.Gif, MessageType.Photo, MessageType.Video] as const
  return pictures.find((type) => reference?.startsWith(schemas[type]))
}
