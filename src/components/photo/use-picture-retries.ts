import type { ImageProps } from 'expo-image'
import { useEffect, useState } from 'react'
import { waitBeforeRetry } from '@/core/retries'

const addressOf = (source: ImageProps['source']) =>
  typeof source === 'object' && source && 'uri' in source ? source.uri : source

/** Loads a picture again after an error. This happens after a pause, or as soon as the network is back. */
export const usePictureRetries = (source: ImageProps['source']) => {
  const address = addressOf(source)
  const fresh = { address, attempt: 1, hasFailed: false }
  const [last, setLast] = useState(fresh)
  const { attempt, hasFailed } = last.address === address ? last : fresh

  useEffect(() => {
    if (!hasFailed) return
    const next = { address, attempt: attempt + 1, hasFailed: false }
    const waiting = waitBeforeRetry(attempt).subscribe(() => setLast(next))
    return () => waiting.unsubscribe()
  }, [address, attempt, hasFailed])

  return { attempt, hasFailed, fail: () => setLast({ address, attempt, hasFailed: true }) }
}
