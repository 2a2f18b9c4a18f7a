import { MessageType } from '@/core/enums'

/** The URL schemes for the photo, video or GIF of a message. */
export const schemas = {
  [MessageType.Text]: '',
  [MessageType.Photo]: 'photo:///',
  [MessageType.Video]: 'video:///',
  [MessageType.Gif]: 'giphy://',
} as const

/** The texts that describe a photo, video or GIF. A new GIF message contains such a text. */
export const texts = {
  [MessageType.Text]: '',
  [MessageType.Photo]: 'Sent a photo',
  [MessageType.Video]: 'Sent a video',
  [MessageType.Gif]: 'Sent a gif',
} as const

const SUPPORT_VIDEO = 'video:/support/media'

/**
 * Splits the URL of a photo, video or GIF, such as "photo:///name", into the type and the rest. Undefined for other
 * URLs, and for the support team's videos.
 */
export const parseMediaReference = (reference: string) => {
  const separator = [':///', '://', ':'].find((candidate) => reference.includes(candidate)) ?? ':'
  const [scheme, ...rest] = reference.split(separator)
  const value = rest.join('')
  if (scheme === 'photo') return { type: MessageType.Photo, value }
  if (scheme === 'video' && !reference.startsWith(SUPPORT_VIDEO)) return { type: MessageType.Video, value }
  if (scheme === 'giphy') return { type: MessageType.Gif, value }
}
