import type { ImageProps } from 'expo-image'
import { memo } from 'react'
import { Picture } from './picture'
import { useAttempts } from './use-attempts'

/**
 * For pictures that a screen is about: it tries until they are there. Drawn only when something changes, because browsers
 * measure a picture each time.
 */
export const PersistentImage = memo(({ onLoadEnd, ...props }: Omit<ImageProps, 'onError'>) => {
  const { attempt, fail } = useAttempts(props.source)

  return (
    <Picture
      {...props}
      key={attempt}
      onError={fail}
      onLoadEnd={attempt === 1 ? onLoadEnd : undefined} // who waits for it goes on without the picture
    />
  )
})
