import type { ImageStyle, StyleProp } from 'react-native'
import type { BuiltInPicture, MediaSource } from '@/api/media'
import { FastPhoto } from './fast-photo'

export interface PhotoLoadHandlers {
  onLoadStart?: () => void
  onLoad?: () => void
  onError?: () => void
}

export interface PersonPhotoProps extends PhotoLoadHandlers {
  /** Always the same record for the same photo, else it is loaded again. */
  source: MediaSource | BuiltInPicture
  /** Stands in when the photo can't be loaded. */
  defaultSource: BuiltInPicture
  /** Whose it is: in a list the view passes from one person to another. */
  userId: string
  label?: string
  /** For Android, where glass over a photo only tints it. Browsers don't care. */
  blurRadius?: number
  style: StyleProp<ImageStyle>
}

/** A face that was seen before is there in the first frame. */
const fade = { duration: 150, skipOnCacheHit: 'all' } as const

/** The view beneath people's photos. Until one has come there is only its ground: no face turns into another one. */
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
