import type { ImageStyle, StyleProp } from 'react-native'
import { getSourceUri, PhotoTransformation } from '@/api/media'
import { UserPhoto } from '@/components/photo/user-photo'
import type { LoggerServices } from '@/core/logger'
import { useImageLoadingDurationLogger } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'
import { chatHeaderAvatarSize } from '@/resources/theme'

interface CardPhotoProps {
  user: UserDetails
  /** Under which developers hear of photos that are slow to load, or don't. */
  service: LoggerServices
  style: StyleProp<ImageStyle>
}

/** The photo that fills somebody's card. */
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
