import { getExternalUrl } from '@/api/media'
import { getWebPageUrl } from '@/api/pages/fetch-page-description'
import type { LinkPreview, MessageBody, Quote, ShownMessage } from '@/chat/components/message-row-props'
import { createGifBody } from '@/chat/components/messages/gif-body'
import { getTextMessageLink } from '@/chat/components/messages/split-at-links'
import { capitalizeFirstLetter } from '@/core/utilities/texts'
import { getMessageColorsForUser } from '@/core/utilities/user-colors'
import { type GroupChatMessage, GroupMessageType } from '@/models/group-chats/group-message'
import { strings } from '@/resources/strings'
import { palette } from '@/resources/theme/palette'
import {
  GroupMessageMediaType,
  getAttachmentType,
  getGroupMessageMediaPreview,
  getPreviewUrl,
} from './group-message-media'

const ownGround = [palette.purple, palette.darkBlue] as const

const pictureBody = ({ references: [file], meta }: GroupChatMessage, isVideo: boolean): MessageBody => {
  const { reference = '', _source, _preview } = file ?? {}
  const local = isVideo ? _preview : _source
  const medium = local || getPreviewUrl(reference, 'medium')
  const picture = {
    aspectRatio: meta.aspectRatio,
    preview: local || getPreviewUrl(reference, 'small'),
    addressAt: () => medium,
  }
  return isVideo
    ? { kind: 'video', picture, viewer: { videoPath: reference, previewPath: medium, _source, _preview } }
    : { kind: 'photo', picture, viewer: { _source: medium || getExternalUrl(reference) } }
}

const bodyOf = (message: GroupChatMessage): MessageBody => {
  const { type, text, meta } = message
  if (meta.icebreaker) return { kind: 'icebreaker', text }
  if (type === GroupMessageType.systemPersonal) return { kind: 'card', text }
  switch (getAttachmentType(message)) {
    case GroupMessageMediaType.Gif:
      return createGifBody(getExternalUrl(message.references[0]?.reference ?? ''))
    case GroupMessageMediaType.Photo:
      return pictureBody(message, false)
    case GroupMessageMediaType.Video:
      return pictureBody(message, true)
    default:
      return meta.sticker ? { kind: 'sticker', sticker: meta.sticker } : { kind: 'text', text }
  }
}

/** Converts a message to a quote, for replies and for the bar above the message field. */
export const toGroupQuote = (message: GroupChatMessage): Quote => {
  const { text, sender, meta } = message
  const author = sender.name || undefined
  const media = getAttachmentType(message)
  if (media) return { author, line: capitalizeFirstLetter(media), picture: getGroupMessageMediaPreview(message) }
  return meta.sticker ? { author, line: strings.sticker, sticker: meta.sticker } : { author, line: text }
}

const quoteOf = ({ meta: { replyMessage, replyMessageWasDeleted } }: GroupChatMessage): Quote | undefined => {
  if (replyMessageWasDeleted) return { line: strings['deleted-message'] }
  return replyMessage && toGroupQuote(replyMessage)
}

/** The loaded preview of the page that the text links to. Ignores a preview that was loaded before an edit. */
const previewOf = ({ text, _linkPreview }: GroupChatMessage): LinkPreview | undefined => {
  const link = getTextMessageLink(text)
  if (!link || _linkPreview?.linkText !== text) return
  const { title, description, image, aspectRatio } = _linkPreview.linkPreviewData
  if (title ?? description ?? image)
    return { link, title, description, image: image && getWebPageUrl(image), aspectRatio }
}

const made = new WeakMap<GroupChatMessage, ShownMessage>()

/**
 * Converts a group's message for rendering. Returns the same object for the same message. `chatUserId` is the user's id
 * on the group-chat server.
 */
export const toShownGroupMessage = (message: GroupChatMessage, chatUserId: string): ShownMessage => {
  const isOwn = message.senderId === chatUserId
  const known = made.get(message)
  if (known?.isOwn === isOwn) return known
  const { sender, createdAt, meta } = message
  const shown: ShownMessage = {
    key: message._key ?? message.id,
    isOwn,
    timestamp: Date.parse(createdAt),
    body: bodyOf(message),
    delivery: message._isUnsent ? 'sending' : 'sent',
    uploadProgress: message._uploadProgress,
    isEdited: meta.wasUpdated === true,
    quote: quoteOf(message),
    linkPreview: previewOf(message),
    sender: isOwn ? undefined : sender,
    ground: isOwn || !sender.externalId ? ownGround : getMessageColorsForUser(sender.externalId),
  }
  made.set(message, shown)
  return shown
}
