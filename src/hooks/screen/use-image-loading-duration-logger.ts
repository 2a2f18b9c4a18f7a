import { useCallback, useRef, useState } from 'react'
import { Logger, LoggerMessages, type LoggerServices } from '@/core/logger'

/** In ms. A picture that takes longer to load is logged. */
const SLOW = 5000

/** Removes the query of a URL, because it may contain credentials. */
const withoutQuery = (uri: string) => uri.split('?', 1)[0]

/** Event handlers for a picture, which log failures and slow loading. */
export const useImageLoadingDurationLogger = (service: LoggerServices) => {
  const startTime = useRef<number>(undefined)
  const [isLoading, setIsLoading] = useState(true)

  const onLoadStart = useCallback(() => {
    startTime.current = Date.now()
    setIsLoading(true)
  }, [])

  const onLoadEnd = useCallback(
    (uri: string) => () => {
      const duration = Date.now() - (startTime.current ?? Date.now())
      if (duration > SLOW) {
        Logger.log({
          service,
          message: LoggerMessages.ImageLoadDuration,
          payload: { duration, uri: withoutQuery(uri) },
        })
      }
      setIsLoading(false)
    },
    [service],
  )

  const onLoadError = useCallback(
    (uri: string) => () => {
      Logger.log({ service, message: LoggerMessages.FastImageError, payload: { uri: withoutQuery(uri) } })
      setIsLoading(false)
    },
    [service],
  )

  return { onLoadStart, onLoadEnd, onLoadError, isLoading }
}
