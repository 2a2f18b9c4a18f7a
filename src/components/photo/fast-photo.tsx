import type { ImageProps } from 'expo-image'
import { images } from '@/resources/images'
import { BasePicture } from './base-picture'
import { usePictureRetries } from './use-picture-retries'

export { fullScreenImageSize, squareImageSize } from '@/resources/theme/photo-sizes'

export type PhotoSourceProps = Pick<ImageProps, 'source' | 'onError'> & {
  /** Shown after an error and if there is no photo. Also shown while a photo loads, unless `placeholder` is set. */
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

/** A photo from the server. If the photo is missing or can't be loaded, `defaultSource` replaces it. */
export const FastPhoto = ({ source, defaultSource, onError, ...props }: FastPhotoProps) => (
  <BasePicture
    placeholder={defaultSource}
    placeholderContentFit="cover"
    {...props}
    {...usePhotoSource({ source, defaultSource, onError })}
  />
)
