import { canLoadWithoutTap, dialogPhotoPath, dialogVideoPath, getExternalUrl, getMediaUrl } from '@/api/media'
import type { QuotedMessage } from '@/api/rest/records'
import { MessageType } from '@/core/enums'
import { addHttpScheme } from '@/core/hosts'
import { capitalizeFirstLetter } from '@/core/utilities/texts'
import { DELETED_REPLY_MESSAGE_TEXT, getReplyMessageType } from '@/models/messages/reply-message'
import { strings } from '@/resources/strings'
import type { Quote } from '../components/message-row-props'

/**
 * Returns the URL of a GIF for a reference such as "giphy://media.example.org/a.gif?key=1", without the parameters. The
 * result is empty for an invalid reference, and for our own hosts.
 */
export const getGifUrl = (reference = '') => {
  const [, host, path] = /^giphy:\/\/([\w.:-]+)(\/[^?#]*)/.exec(reference) ?? []
  return host ? getExternalUrl(addHttpScheme(host + path)) : ''
}

/**
 * The URL of a quoted photo, or of a quoted video's still image. Strangers can write any URL into a quote, so this
 * creates a new URL on our own host.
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

/** Converts the quoted message of a reply for rendering. Undefined if the type of that message isn't known. */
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
