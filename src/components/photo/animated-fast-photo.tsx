import type { ComponentProps } from 'react'
import Animated from 'react-native-reanimated'
import { type PhotoSource, usePhotoSource } from './fast-photo'
import { Picture } from './picture'

const AnimatedPicture = Animated.createAnimatedComponent(Picture)

/** `FastPhoto` for styles that run on the rendering thread. Alone, because the feed doesn't wait for their library. */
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
