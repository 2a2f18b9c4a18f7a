import { addHttpScheme, getServiceHosts } from '@/core/hosts'
import { chatAvatarSize } from '@/resources/theme/photo-sizes'
import { PhotoTransformation, transformations } from '../media/media-paths'
import { getExternalUrl } from '../media/media-source'

const medium = /^\/users\/\d+\/(photos|videos)\/[\w-]+(?:\/preview)?$/

/**
 * Returns the URL of a person's avatar in a group chat. Photos on the API host are requested small and cropped to the
 * face. Returns undefined if a URL on this host isn't a photo or video.
 */
export const avatarAdapter = (picture?: string) => {
  const server = addHttpScheme(getServiceHosts().api)
  if (!picture?.startsWith(server)) return picture && getExternalUrl(picture)
  const [, kind] = medium.exec(picture.slice(server.length)) ?? []
  if (kind === 'videos') return picture
  return kind && picture + chatAvatarSize + transformations[PhotoTransformation.DetectFace]
}
