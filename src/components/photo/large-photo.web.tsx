import { useEffect, useEffectEvent, useRef } from 'react'
import { getSendableHeaders } from '@/platform/network/sendable-headers'
import { drawLargePicture } from '@/platform/pictures/browser/picture-worker'
import type * as native from './large-photo'

export const LargePhoto: typeof native.LargePhoto = ({ source, height, ...events }) => {
  const frame = useRef<HTMLDivElement>(null)
  const begin = useEffectEvent(() => events.onLoadStart?.())
  const end = useEffectEvent((isDrawn: boolean) => (isDrawn ? events.onLoad?.() : events.onError?.()))

  useEffect(() => {
    const { current: view } = frame
    if (!view) return
    begin()
    const { uri, headers = {} } = source
    const request = { uri, headers: getSendableHeaders(headers), height: height ?? view.clientHeight }
    return drawLargePicture(view, request, end)
  }, [source, height])

  return <div ref={frame} style={{ inset: 0, position: 'absolute' }} />
}
