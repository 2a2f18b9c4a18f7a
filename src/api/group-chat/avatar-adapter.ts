import { addHttpScheme, getServiceHosts } from '@/core/hosts'
import { chatAvatarSize } from '@/resources/theme/photo-sizes'
import { PhotoTransformation, transformations } from '../media/media-paths'
import { getExternalUrl } from '../media/media-source'

const medium = /^\/users\/\d+\/(photos|videos)\/[\w-]+(?:\/preview)?$/

/**
 * The address under which a group-chat user's picture is small and shows the face. At our own host, where the user's
 * credentials come along, it is a picture of somebody or nothing.
 */
export const avatarAdapter = (picture?: string) => {
  const server = addHttpScheme(getServiceHosts().api)
  if (!picture?.startsWith(server)) return picture && getExternalUrl(picture)
  const [, kind] = medium.exec(picture.slice(server.length)) ?? []
  if (kind === 'videos') return picture
  return kind && picture + chatAvatarSize + transformations[PhotoTransformation.DetectFace]
}
