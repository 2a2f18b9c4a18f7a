import { Image, type ImageProps } from 'expo-image'
import { useEffect, useState } from 'react'

const FIRST_PAUSE = 2000

/** For pictures that a screen is about: one that got lost on the way is loaded again, after ever longer pauses. */
export const PersistentImage = ({ onLoadEnd, ...props }: Omit<ImageProps, 'onError'>) => {
  const [attempt, setAttempt] = useState(1)
  const [failures, setFailures] = useState(0)

  useEffect(() => {
    if (failures < attempt) return
    const pause = setTimeout(setAttempt, FIRST_PAUSE * 2 ** (attempt - 1), attempt + 1)
    return () => clearTimeout(pause)
  }, [failures, attempt])

  return (
    <Image
      {...props}
      key={attempt}
      onError={() => setFailures(attempt)}
      onLoadEnd={attempt === 1 ? onLoadEnd : undefined} // who waits for it goes on without the picture
    />
  )
}
