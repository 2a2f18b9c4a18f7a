import { Image as FastImage, type ImageProps } from 'expo-image'
import { type ComponentProps, useMemo } from 'react'
import Animated from 'react-native-reanimated'
import { loadablePicture } from '@/platform/picture-source'
import { images } from '@/resources/images'
import { useAttempts } from './use-attempts'

export { fullScreenImageSize, squareImageSize } from '@/resources/theme/photo-sizes'

type PhotoSource = Pick<ImageProps, 'source' | 'onError'> & {
  /** Stands in while the source loads, and when there is none or it can't be loaded. */
  defaultSource?: ImageProps['source']
}

const usePhotoSource = ({ source, defaultSource, onError }: PhotoSource) => {
  const { address, hasFailed, fail } = useAttempts(source)
  // biome-ignore lint/correctness/useExhaustiveDependencies: an equal address is the same picture, and a new record would load it again
  const loadable = useMemo(() => loadablePicture(source), [address])

  return {
    source: (!hasFailed && loadable) || defaultSource || images.defaultAvatar,
    placeholder: defaultSource,
    onError: (event: Parameters<NonNullable<typeof onError>>[0]) => {
      fail()
      onError?.(event)
    },
  }
}

type FastPhotoProps = Omit<ImageProps, 'defaultSource' | 'resizeMode'> & PhotoSource

/** The view for people's photos: cached, and with an avatar where there is nothing to show. */
export const FastPhoto = ({ source, defaultSource, onError, ...props }: FastPhotoProps) => (
  <FastImage placeholderContentFit="cover" {...props} {...usePhotoSource({ source, defaultSource, onError })} />
)

const AnimatedFastImage = Animated.createAnimatedComponent(FastImage)

/** The same for styles that run on the rendering thread. */
export const AnimatedFastPhoto = ({
  source,
  defaultSource,
  onError,
  ...props
}: Omit<ComponentProps<typeof AnimatedFastImage>, 'resizeMode' | keyof PhotoSource> & PhotoSource) => (
  <AnimatedFastImage placeholderContentFit="cover" {...props} {...usePhotoSource({ source, defaultSource, onError })} />
)
