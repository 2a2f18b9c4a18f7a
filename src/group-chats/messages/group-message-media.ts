import { canLoadWithoutTap, getExternalUrl } from '@/api/media'
import type { GroupChatMessage } from '@/models/group-chats/group-message'

/** What is attached to a message. Only its first reference counts. */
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

/** The media host makes stills of photos and videos alike. Others aren't asked. */
export const getPreviewUrl = (reference: string, size: 'small' | 'medium') => {
  const address = getExternalUrl(reference)
  return address && canLoadWithoutTap(address) ? `${address}?size=${size}` : ''
}

/** The address of the small picture that stands for what is attached; nothing where there is none. */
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
