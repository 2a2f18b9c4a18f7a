import { useEffect, useEffectEvent, useRef } from 'react'
import { drawPicture } from '@/platform/picture-worker'
import { sendableHeaders } from '@/platform/sendable-headers'
import type * as native from './large-photo'

export const LargePhoto: typeof native.LargePhoto = ({ source, height, ...events }) => {
  const frame = useRef<HTMLDivElement>(null)
  const begin = useEffectEvent(() => events.onLoadStart?.())
  const end = useEffectEvent((isDrawn: boolean) => (isDrawn ? events.onLoad?.() : events.onError?.()))

  useEffect(() => {
    if (!frame.current) return
    begin()
    const { uri, headers = {} } = source
    const { clientHeight } = frame.current
    return drawPicture(frame.current, { uri, headers: sendableHeaders(headers), height: height ?? clientHeight }, end)
  }, [source, height])

  return <div ref={frame} style={{ inset: 0, position: 'absolute' }} />
}
