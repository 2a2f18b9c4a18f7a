import type { ImageProps } from 'expo-image'
import { memo } from 'react'
import { Picture } from './picture'
import { useAttempts } from './use-attempts'

/**
 * For pictures that a screen is about: it tries until they are there. Drawn only when something changes, because browsers
 * measure a picture each time.
 */
export const PersistentImage = memo(({ source, onLoadEnd, ...props }: Omit<ImageProps, 'onError'>) => {
  const { attempt, hasFailed, fail } = useAttempts(source)

  return (
    <Picture
      {...props}
      key={`${attempt} ${hasFailed}`} // an empty view in place of what is broken: browsers put a frame around that
      source={hasFailed ? undefined : source}
      onError={fail}
      onLoadEnd={attempt === 1 ? onLoadEnd : undefined} // who waits for it goes on without the picture
    />
  )
})
