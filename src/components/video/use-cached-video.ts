import { useEffect, useEffectEvent, useState } from 'react'
import { retryWhen, tap } from 'rxjs'
import { fetchToCache, getCachedUrl, type RemoteFile } from '@/api/media'
import { retryUntilSuccess } from '@/core/retries'

/**
 * Downloads a video when `isWanted` is true, and returns the URL of the downloaded file. Without `onFailure`, a failed
 * download is retried. Always pass the same `file` object for the same video.
 */
export const useCachedVideo = (file: RemoteFile, isWanted: boolean, onFailure?: () => void) => {
  const [address, setAddress] = useState(() => getCachedUrl(file))
  const [isLoading, setIsLoading] = useState(false)
  const fail = useEffectEvent(() => onFailure?.())
  const isTriedAgain = onFailure === undefined

  useEffect(() => {
    if (!isWanted || address) return
    setIsLoading(true)
    const stop = () => setIsLoading(false)
    const fetching$ = fetchToCache(file).pipe(tap({ error: stop }))
    const waiting = (isTriedAgain ? fetching$.pipe(retryWhen(retryUntilSuccess)) : fetching$).subscribe({
      next: (found) => {
        setAddress(found)
        stop()
      },
      error: fail,
    })
    return () => {
      waiting.unsubscribe()
      stop()
    }
  }, [file, isWanted, address, isTriedAgain])

  return { address, isLoading }
}
