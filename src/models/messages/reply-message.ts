import { dialogPhotoPath, dialogVideoPath } from '@/api/media/media-paths'
import { api } from '@/api/rest'
import type { QuotedMessage } from '@/api/rest/records'
import { MessageType } from '@/core/enums'
import { strings } from '@/resources/strings'
import type { DialogMessage } from './dialog-message'
import { schemas } from './message-kinds'

export const DELETED_REPLY_MESSAGE_TEXT = strings['deleted-message']
export const STICKERS_TEXT = strings['sent-a-sticker']

/** In pixels. The width and height in which quotes request photos and video previews. */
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
  /** The id of the other person in the chat. */
  userId: string
  username?: string
  myName: string
  message?: DialogMessage
}

/** Returns the quote for a reply. Undefined if the quoted message or the other person's name is missing. */
export const getReplyMessage = ({ userId, username, myName, message }: Quote): QuotedMessage | undefined =>
  message && username
    ? { id: message.id, userName: message.sender === userId ? username : myName, ...quoted(message) }
    : undefined

/** Returns whether a quote is a text, photo, video or GIF. Undefined if the quote is empty or invalid. */
export const getReplyMessageType = ({ text, reference }: Partial<QuotedMessage>) => {
  if (text && (!reference || text === DELETED_REPLY_MESSAGE_TEXT || text === STICKERS_TEXT)) return MessageType.Text
  const pictures = [MessageType.Gif, MessageType.Photo, MessageType.Video] as const
  return pictures.find((type) => reference?.startsWith(schemas[type]))
}
