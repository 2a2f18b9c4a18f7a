import { canLoadWithoutTap, getExternalUrl } from '@/api/media'
import type { GroupChatMessage } from '@/models/group-chats/group-message'

/** The type of a message's attachment, which is the first item of the message's `references`. */
export enum GroupMessageMediaType {
  Gif = 'gif',
  Photo = 'photo',
  Video = 'video',
}

export const getGroupMessageMediaType = (mimeType: string) => {
  if (mimeType === 'image/gif') return GroupMessageMediaType.Gif
  if (mimeType.startsWith('image')) return GroupMessageMediaType.Photo
  return mimeType.startsWith('video') ? GroupMessageMediaType.Video : undefined
}

export const getAttachmentType = ({ references: [file] }: Pick<GroupChatMessage, 'references'>) =>
  file && getGroupMessageMediaType(file.mimeType)

/** Returns the URL of a smaller picture, which the media host creates. Empty for URLs on other hosts. */
export const getPreviewUrl = (reference: string, size: 'small' | 'medium') => {
  const address = getExternalUrl(reference)
  return address && canLoadWithoutTap(address) ? `${address}?size=${size}` : ''
}

/** The URL or local path of a preview of the attachment. For a GIF, the URL of the GIF itself. */
export const getGroupMessageMediaPreview = (message: Pick<GroupChatMessage, 'references'>) => {
  const { reference = '', _source, _preview } = message.references[0] ?? {}
  switch (getAttachmentType(message)) {
    case GroupMessageMediaType.Gif:
      return canLoadWithoutTap(reference, true) ? getExternalUrl(reference) || undefined : undefined
    case GroupMessageMediaType.Photo:
      return _source || getPreviewUrl(reference, 'small') || undefined
    case GroupMessageMediaType.Video:
      return _preview || getPreviewUrl(reference, 'small') || undefined
  }
}
