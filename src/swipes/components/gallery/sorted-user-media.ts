import { MediaTag, MediaType } from '@/core/enums'
import type { UserMediaFile } from '@/models/people/user-details'

/** Returns a person's photos and videos, with the profile picture first. */
export const sortedUserMedia = (media: readonly UserMediaFile[] = []): UserMediaFile[] => {
  const main = media.find(({ tags }) => tags?.includes(MediaTag.Thumbnail))
  const others = media.filter(({ basename }) => basename && basename !== main?.basename)
  return main?.basename ? [main, ...others] : others
}

export const getMediaType = (medium?: UserMediaFile) =>
  medium?.mediatype?.startsWith('image') ? MediaType.Photo : MediaType.Video
