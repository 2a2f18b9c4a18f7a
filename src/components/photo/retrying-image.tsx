import type { ImageProps } from 'expo-image'
import { memo } from 'react'
import { BasePicture } from './base-picture'
import { usePictureRetries } from './use-picture-retries'

/**
 * For pictures that a screen is about: it tries until they are there. Drawn only when something changes, because browsers
 * measure a picture each time.
 */
export const RetryingImage = memo(({ source, onLoadEnd, ...props }: Omit<ImageProps, 'onError'>) => {
  const { attempt, hasFailed, fail } = usePictureRetries(source)

  return (
    <BasePicture
      {...props}
      key={`${attempt} ${hasFailed}`} // an empty view in place of what is broken: browsers put a frame around that
      source={hasFailed ? undefined : source}
      onError={fail}
      onLoadEnd={attempt === 1 ? onLoadEnd : undefined} // who waits for it goes on without the picture
    />
  )
})
