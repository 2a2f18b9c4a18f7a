import type { ImageStyle, StyleProp } from 'react-native'
import type { BuiltInPicture, MediaSource } from '@/api/media'
import { FastPhoto } from './fast-photo'

export interface PhotoLoadHandlers {
  onLoadStart?: () => void
  onLoad?: () => void
  onError?: () => void
}

export interface PersonPhotoProps extends PhotoLoadHandlers {
  /** Always pass the same object for the same photo. With a new object, browsers render the photo again. */
  source: MediaSource | BuiltInPicture
  /** The picture that is shown if the photo can't be loaded. */
  defaultSource: BuiltInPicture
  /** The id of the person in the photo. When the id changes, the previous photo disappears. */
  userId: string
  label?: string
  /** Blurs the photo. Use this only on Android, because a blur view doesn't blur photos there. */
  blurRadius?: number
  style: StyleProp<ImageStyle>
}

/** Photos fade in, except for photos from the cache. */
const fade = { duration: 150, skipOnCacheHit: 'all' } as const

/** The base component for people's photos. While a photo is loading, only the background is visible. */
export const PersonPhoto = ({ userId, label, ...props }: PersonPhotoProps) => (
  <FastPhoto
    {...props}
    placeholder={null}
    recyclingKey={userId}
    transition={fade}
    accessible={Boolean(label)}
    accessibilityLabel={label}
    aria-hidden={!label}
  />
)
