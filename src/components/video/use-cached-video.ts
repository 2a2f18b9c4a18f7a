import { useEffect, useEffectEvent, useState } from 'react'
import { retryWhen, tap } from 'rxjs'
import { fetchToCache, getCachedUrl, type RemoteFile } from '@/api/media'
import { retryUntilSuccess } from '@/core/retries'

/**
 * The address of a video on this phone, as soon as it is there. Videos are never streamed: one that the cache doesn't
 * hold is fetched once it is wanted, and again until it has come, unless the caller wants to know of a failure.
 * `file` has to be the same record for the same video.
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
