import { MessageType } from '@/core/enums'

/** How a reference begins. */
export const schemas = {
  [MessageType.Text]: '',
  [MessageType.Photo]: 'photo:///',
  [MessageType.Video]: 'video:///',
  [MessageType.Gif]: 'giphy://',
} as const

/** What stands for a message where its picture can't. */
export const texts = {
  [MessageType.Text]: '',
  [MessageType.Photo]: 'Sent a photo',
  [MessageType.Video]: 'Sent a video',
  [MessageType.Gif]: 'Sent a gif',
} as const

const SUPPORT_VIDEO = 'video:/support/media'

/** What a reference says of its message; nothing for a text, and for a video of the support, which is shown as one. */
export const parseMediaReference = (reference: string) => {
  const separator = [':///', '://', ':'].find((candidate) => reference.includes(candidate)) ?? ':'
  const [scheme, ...rest] = reference.split(separator)
  const value = rest.join('')
  if (scheme === 'photo') return { type: MessageType.Photo, value }
  if (scheme === 'video' && !reference.startsWith(SUPPORT_VIDEO)) return { type: MessageType.Video, value }
  if (scheme === 'giphy') return { type: MessageType.Gif, value }
}
