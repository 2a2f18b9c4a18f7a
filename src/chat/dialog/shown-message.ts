import { dialogPhotoPath, dialogVideoPath, getMediaUrl } from '@/api/media'
import { MessageType } from '@/core/enums'
import { type DialogMessage, isBeingSent } from '@/models/messages/dialog-message'
import { sendingErrorOf } from '@/models/messages/messages-error'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import type { MessageBody, ShownMessage } from '../components/message-row-props'
import { createGifBody } from '../components/messages/gif-body'
import { getGifUrl, toQuote } from './shown-quote'

const SUPPORT_MEDIA = '/support/media/'

const supportVideo = (reference = '') => {
  const videoPath = reference.replace(/^video:/, '')
  if (!videoPath.startsWith(SUPPORT_MEDIA)) return
  return { videoPath, photoPath: videoPath.replace(SUPPORT_MEDIA, `${SUPPORT_MEDIA}preview/`) }
}

const sizeOf = (width: number, height: number) => `.${width}x${height}`

const pictureBody = (message: DialogMessage): MessageBody => {
  const { type, sender, recipient, content, meta, _source, _preview } = message
  const aspectRatio = meta.media?.aspectRatio || undefined
  const viewer = { senderId: sender, recipientId: recipient, basename: content, _source }
  if (type === MessageType.Video) {
    const preview = _preview ?? (content && getMediaUrl(`${dialogVideoPath(sender, recipient, content, true)}.x`))
    return {
      kind: 'video',
      picture: { aspectRatio, preview, addressAt: () => preview },
      viewer: { ...viewer, _preview },
    }
  }
  const addressOf = (isPreview: boolean, size = '') =>
    _source ?? getMediaUrl(dialogPhotoPath(sender, recipient, content, isPreview) + size)
  const addressAt = (width: number, height: number) => addressOf(false, sizeOf(width, height))
  return { kind: 'photo', picture: { aspectRatio, preview: addressOf(true), addressAt }, viewer }
}

const bodyOf = (message: DialogMessage): MessageBody => {
  const { type, sender, content, meta } = message
  if (meta.icebreaker) return { kind: 'icebreaker', text: content }
  if (meta.sticker) return { kind: 'sticker', sticker: meta.sticker }
  if (type === MessageType.Gif) return createGifBody(getGifUrl(meta.reference))
  if (type === MessageType.Photo || type === MessageType.Video) return pictureBody(message)
  if (!isCustomerSupport(sender)) return { kind: 'text', text: content }
  const action = meta.action?.text && meta.action.uri ? meta.action : undefined
  return { kind: 'support', text: content, video: supportVideo(meta.reference), action }
}

const deliveryOf = (message: DialogMessage) => {
  if (sendingErrorOf(message)) return 'failed'
  return isBeingSent(message) && !message._isTaken ? 'sending' : 'sent'
}

const made = new WeakMap<DialogMessage, ShownMessage>()

/** Converts a message of a one-to-one chat for rendering. Returns the same object for the same message. */
export const toShownMessage = (message: DialogMessage): ShownMessage => {
  const known = made.get(message)
  if (known) return known
  const shown: ShownMessage = {
    key: message.tag,
    isOwn: message.outgoing,
    timestamp: message.timestamp,
    body: bodyOf(message),
    delivery: deliveryOf(message),
    uploadProgress: message._uploadProgress,
    isEdited: message.meta.edited === true,
    quote: message.meta.replyMessage && toQuote(message.meta.replyMessage),
    reaction: message.reactions?.[0]?.reactionType,
  }
  made.set(message, shown)
  return shown
}
