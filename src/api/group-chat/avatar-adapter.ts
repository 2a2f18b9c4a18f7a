import { hosts, withHttpScheme } from '@/core/hosts'
import { chatAvatarSize } from '@/resources/theme/photo-sizes'
import { PhotoTransformation, transformations } from '../media/media-paths'

/** The address under which a group-chat user's picture is small and shows the face. */
export const avatarAdapter = (picture?: string) => {
  const isOurPhoto = picture?.startsWith(`${withHttpScheme(hosts().api)}/users`) && !picture.includes('videos/')
  return isOurPhoto ? picture + chatAvatarSize + transformations[PhotoTransformation.DetectFace] : picture
}
