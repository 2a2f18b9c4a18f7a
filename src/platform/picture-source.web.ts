import { useEffect, useRef, useState } from 'react'
import type * as native from './picture-source'
import { sendableHeaders } from './sendable-headers'

interface GuardedSource {
  uri: string
  headers: Record<string, string>
}

const isGuarded = (source: unknown): source is GuardedSource =>
  typeof source === 'object' && source !== null && 'headers' in source && Boolean(source.headers)

const load = async ({ uri, headers }: GuardedSource, signal: AbortSignal) => {
  const answer = await fetch(uri, { headers: sendableHeaders(headers), signal })
  if (!answer.ok) throw new Error(`Status ${answer.status}`)
  return URL.createObjectURL(await answer.blob())
}

/**
 * Browsers load pictures without headers. The views would fetch those that need some, but never let go of one:
 * here it goes with its view.
 */
export const usePictureSource: typeof native.usePictureSource = (source, onError) => {
  const guarded = isGuarded(source) ? source : undefined
  const uri = guarded?.uri
  const newest = useRef({ guarded, onError })
  newest.current = { guarded, onError }
  const [loaded, setLoaded] = useState<{ from: string; picture: typeof source & { uri: string } }>()

  useEffect(() => {
    const { guarded } = newest.current
    if (!uri || !guarded) return
    const view = new AbortController()
    const loading = load(guarded, view.signal)
    loading.then(
      (blob) =>
        !view.signal.aborted && setLoaded({ from: uri, picture: { ...guarded, headers: undefined, uri: blob } }),
      (error: Error) => !view.signal.aborted && newest.current.onError?.({ error: error.message }),
    )
    return () => {
      view.abort()
      loading.then(URL.revokeObjectURL, () => {})
    }
  }, [uri])

  if (!guarded) return source
  return loaded?.from === uri ? loaded?.picture : undefined
}
