import type { ImageProps } from 'expo-image'
import { memo } from 'react'
import { BasePicture } from './base-picture'
import { usePictureRetries } from './use-picture-retries'

/**
 * A picture that is requested again until it is loaded. Memoized, because browsers measure the picture at each render.
 */
export const RetryingImage = memo(({ source, onLoadEnd, ...props }: Omit<ImageProps, 'onError'>) => {
  const { attempt, hasFailed, fail } = usePictureRetries(source)

  return (
    <BasePicture
      {...props}
      // After an error, removes the picture, because browsers draw a frame around a broken picture.
      key={`${attempt} ${hasFailed}`}
      source={hasFailed ? undefined : source}
      onError={fail}
      // Calls `onLoadEnd` only after the first attempt, even if this attempt fails.
      onLoadEnd={attempt === 1 ? onLoadEnd : undefined}
    />
  )
})
