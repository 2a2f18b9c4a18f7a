import { useEffect, useState } from 'react'
import { retry, tap, timer } from 'rxjs'
import { cachedAddress, fetchToCache, type RemoteFile } from '@/api/media'

const FIRST_PAUSE = 2000

/**
 * The address of a video on this phone, as soon as it is there. Videos are never streamed: one that the cache doesn't
 * hold is fetched once it is wanted. `file` has to be the same record for the same video.
 */
export const useCachedVideo = (file: RemoteFile, isWanted: boolean) => {
  const [address, setAddress] = useState(() => cachedAddress(file))
  const [isLoading, setIsLoading] = useState(false)

  useEffect(() => {
    if (!isWanted || address) return
    setIsLoading(true)
    const stop = () => setIsLoading(false)
    const waiting = fetchToCache(file)
      .pipe(tap({ error: stop }), retry({ delay: (_, attempt) => timer(FIRST_PAUSE * 2 ** (attempt - 1)) }))
      .subscribe((found) => {
        setAddress(found)
        stop()
      })
    return () => {
      waiting.unsubscribe()
      stop()
    }
  }, [file, isWanted, address])

  return { address, isLoading }
}
