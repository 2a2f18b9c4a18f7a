import { useEffect, useRef, useState } from 'react'
import { getSendableHeaders } from '@/platform/network/sendable-headers'
import type * as native from './picture-source'

interface GuardedSource {
  uri: string
  headers: Record<string, string>
}

/** A picture that is loading or loaded. All views with the same URL share it. */
interface HeldPicture {
  loading: Promise<string>
  /** The source for the image components. Undefined until the picture has loaded. */
  source?: object
  views: number
  end: AbortController
}

const pictures = new Map<string, HeldPicture>()

const isGuarded = (source: unknown): source is GuardedSource =>
  typeof source === 'object' && source !== null && 'headers' in source && Boolean(source.headers)

const load = async ({ uri, headers }: GuardedSource, signal: AbortSignal) => {
  const answer = await fetch(uri, { headers: getSendableHeaders(headers), signal })
  if (!answer.ok) throw new Error(`Status ${answer.status}`)
  return URL.createObjectURL(await answer.blob())
}

const hold = (source: GuardedSource) => {
  const { uri } = source
  const end = new AbortController()
  const picture: HeldPicture = pictures.get(uri) ?? { views: 0, end, loading: load(source, end.signal) }
  picture.views += 1
  pictures.set(uri, picture)
  picture.loading.then(
    (blob) => {
      picture.source ??= { ...source, headers: undefined, uri: blob }
    },
    // If loading fails, this removes the picture, so that the next view loads it again.
    () => pictures.get(uri) === picture && pictures.delete(uri),
  )
  return picture
}

const letGo = (uri: string, picture: HeldPicture) => {
  picture.views -= 1
  queueMicrotask(() => {
    if (picture.views > 0) return // keeps the picture for another view
    if (pictures.get(uri) === picture) pictures.delete(uri)
    picture.end.abort()
    picture.loading.then(URL.revokeObjectURL, () => {})
  })
}

/**
 * Loads pictures that need request headers, because an `img` element can't send headers. A picture is removed from
 * memory when no view shows it any more.
 */
export const usePictureSource: typeof native.usePictureSource = (source, onError) => {
  const guarded = isGuarded(source) ? source : undefined
  const uri = guarded?.uri
  const newest = useRef({ guarded, onError })
  newest.current = { guarded, onError }
  const [, setLoaded] = useState(() => pictures.get(uri ?? '')?.source)

  useEffect(() => {
    const { guarded } = newest.current
    if (!uri || !guarded) return
    const picture = hold(guarded)
    let isShown = true
    picture.loading.then(
      () => isShown && setLoaded(picture.source),
      (error: Error) => isShown && newest.current.onError?.({ error: error.message }),
    )
    return () => {
      isShown = false
      letGo(uri, picture)
    }
  }, [uri])

  return uri === undefined ? source : (pictures.get(uri)?.source as typeof source)
}
