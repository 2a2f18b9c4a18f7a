import { useCallback, useRef, useState } from 'react'
import { Logger, LoggerMessages, type LoggerServices } from '@/core/logger'

const SLOW = 5000

/** An address's query may hold credentials. */
const withoutQuery = (uri: string) => uri.split('?', 1)[0]

/** Handlers for a picture view, which tell developers of slow and failed loads. */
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
