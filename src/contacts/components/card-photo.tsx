import type { ImageStyle, StyleProp } from 'react-native'
import { getSourceUri, PhotoTransformation } from '@/api/media'
import { UserPhoto } from '@/components/photo/user-photo'
import type { LoggerServices } from '@/core/logger'
import { useImageLoadingDurationLogger } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'
import { chatHeaderAvatarSize } from '@/resources/theme'

interface CardPhotoProps {
  user: UserDetails
  /** The name under which slow and failed loads are logged. */
  service: LoggerServices
  style: StyleProp<ImageStyle>
}

export const CardPhoto = ({ user, service, style }: CardPhotoProps) => {
  const { onLoadStart, onLoadEnd, onLoadError } = useImageLoadingDurationLogger(service)
  const uri = getSourceUri(user.id, user.thumbnail ?? '', chatHeaderAvatarSize, PhotoTransformation.DetectFace)

  return (
    <UserPhoto
      user={user}
      size={chatHeaderAvatarSize}
      onLoadStart={onLoadStart}
      onLoad={onLoadEnd(uri)}
      onError={onLoadError(uri)}
      style={style}
    />
  )
}
