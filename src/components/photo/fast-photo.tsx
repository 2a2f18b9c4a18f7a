import type { ImageProps } from 'expo-image'
import { images } from '@/resources/images'
import { BasePicture } from './base-picture'
import { usePictureRetries } from './use-picture-retries'

export { fullScreenImageSize, squareImageSize } from '@/resources/theme/photo-sizes'

export type PhotoSourceProps = Pick<ImageProps, 'source' | 'onError'> & {
  /** Stands in while the source loads, and when there is none or it can't be loaded. */
  defaultSource?: ImageProps['source']
}

export const usePhotoSource = ({ source, defaultSource, onError }: PhotoSourceProps) => {
  const { hasFailed, fail } = usePictureRetries(source)

  return {
    source: (!hasFailed && source) || defaultSource || images.defaultAvatar,
    onError: (event: Parameters<NonNullable<typeof onError>>[0]) => {
      fail()
      onError?.(event)
    },
  }
}

type FastPhotoProps = Omit<ImageProps, 'defaultSource' | 'resizeMode'> & PhotoSourceProps

/** The view for people's photos: cached, and with an avatar where there is nothing to show. */
export const FastPhoto = ({ source, defaultSource, onError, ...props }: FastPhotoProps) => (
  <BasePicture
    placeholder={defaultSource}
    placeholderContentFit="cover"
    {...props}
    {...usePhotoSource({ source, defaultSource, onError })}
  />
)
