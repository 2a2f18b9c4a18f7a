import type { ComponentProps } from 'react'
import Animated from 'react-native-reanimated'
import { BasePicture } from './base-picture'
import { type PhotoSourceProps, usePhotoSource } from './fast-photo'

const AnimatedPicture = Animated.createAnimatedComponent(BasePicture)

/**
 * `FastPhoto` with animated styles. This is a separate file, so that `FastPhoto` doesn't load the animation library.
 */
export const AnimatedFastPhoto = ({
  source,
  defaultSource,
  onError,
  ...props
}: Omit<ComponentProps<typeof AnimatedPicture>, 'resizeMode' | keyof PhotoSourceProps> & PhotoSourceProps) => (
  <AnimatedPicture
    placeholder={defaultSource}
    placeholderContentFit="cover"
    {...props}
    {...usePhotoSource({ source, defaultSource, onError })}
  />
)
