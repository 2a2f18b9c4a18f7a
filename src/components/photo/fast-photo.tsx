import type { ImageProps } from 'expo-image'
import type { ComponentProps } from 'react'
import Animated from 'react-native-reanimated'
import { images } from '@/resources/images'
import { Picture } from './picture'
import { useAttempts } from './use-attempts'

export { fullScreenImageSize, squareImageSize } from '@/resources/theme/photo-sizes'

type PhotoSource = Pick<ImageProps, 'source' | 'onError'> & {
  /** Stands in while the source loads, and when there is none or it can't be loaded. */
  defaultSource?: ImageProps['source']
}

const usePhotoSource = ({ source, defaultSource, onError }: PhotoSource) => {
  const { hasFailed, fail } = useAttempts(source)

  return {
    source: (!hasFailed && source) || defaultSource || images.defaultAvatar,
    onError: (event: Parameters<NonNullable<typeof onError>>[0]) => {
      fail()
      onError?.(event)
    },
  }
}

type FastPhotoProps = Omit<ImageProps, 'defaultSource' | 'resizeMode'> & PhotoSource

/** The view for people's photos: cached, and with an avatar where there is nothing to show. */
export const FastPhoto = ({ source, defaultSource, onError, ...props }: FastPhotoProps) => (
  <Picture
    placeholder={defaultSource}
    placeholderContentFit="cover"
    {...props}
    {...usePhotoSource({ source, defaultSource, onError })}
  />
)

const AnimatedPicture = Animated.createAnimatedComponent(Picture)

/** The same for styles that run on the rendering thread. */
export const AnimatedFastPhoto = ({
  source,
  defaultSource,
  onError,
  ...props
}: Omit<ComponentProps<typeof AnimatedPicture>, 'resizeMode' | keyof PhotoSource> & PhotoSource) => (
  <AnimatedPicture
    placeholder={defaultSource}
    placeholderContentFit="cover"
    {...props}
    {...usePhotoSource({ source, defaultSource, onError })}
  />
)
