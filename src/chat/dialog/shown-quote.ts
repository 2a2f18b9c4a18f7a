import { canLoadWithoutTap, dialogPhotoPath, dialogVideoPath, getExternalUrl, getMediaUrl } from '@/api/media'
import type { QuotedMessage } from '@/api/rest/records'
import { MessageType } from '@/core/enums'
import { addHttpScheme } from '@/core/hosts'
import { capitalizeFirstLetter } from '@/core/utilities/texts'
import { DELETED_REPLY_MESSAGE_TEXT, getReplyMessageType } from '@/models/messages/reply-message'
import { strings } from '@/resources/strings'
import type { Quote } from '../components/message-row-props'

/**
 * The address of an animated picture: the host and the path that a reference names, and nothing else of it. None lies at
 * our own host, where the user's credentials would come along.
 */
export const getGifUrl = (reference = '') => {
  const [, host, path] = /^giphy:\/\/([\w.:-]+)(\/[^?#]*)/.exec(reference) ?? []
  return host ? getExternalUrl(addHttpScheme(host + path)) : ''
}

/**
 * Of a quoted photo or the still of a video. Whoever wrote the quote could name any address, so only what names a medium
 * of a chat is taken from it, and asked for at our own host.
 */
const quotedMediaAddress = (reference: string) => {
  const media = /\/dialogs\/usermedia\/(\d+)\/(\d+)\/(photos|videos)\/([^/.]+)[^.]*(\.\d+x\d+)$/.exec(reference)
  if (!media) return
  const [, recipient = '', sender = '', kind, basename = '', size] = media
  const path =
    kind === 'photos'
      ? dialogPhotoPath(sender, recipient, basename)
      : dialogVideoPath(sender, recipient, basename, true)
  return getMediaUrl(path + size)
}

const quotedGifAddress = (reference: string) => {
  const address = getGifUrl(reference)
  return canLoadWithoutTap(address, true) ? address : undefined
}

const pictureOf = (type: MessageType, reference = '') =>
  (type === MessageType.Gif ? quotedGifAddress(reference) : quotedMediaAddress(reference)) || undefined

/** What an answer shows of the message that it is about; nothing where nothing is known of that. */
export const toQuote = (reply: QuotedMessage): Quote | undefined => {
  const { userName: author, text = '', reference } = reply
  const type = getReplyMessageType(reply)
  if (!type) return
  if (type !== MessageType.Text) {
    return { author, line: capitalizeFirstLetter(type), picture: pictureOf(type, reference) }
  }
  const sticker = text === DELETED_REPLY_MESSAGE_TEXT ? undefined : reference?.replace(/^sticker\//, '')
  return sticker ? { author, line: strings.sticker, sticker } : { author, line: text }
}
