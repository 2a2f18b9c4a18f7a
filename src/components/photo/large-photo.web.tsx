import { useEffect, useEffectEvent, useRef } from 'react'
import { drawPicture } from '@/platform/picture-worker'
import { sendableHeaders } from '@/platform/sendable-headers'
import type * as native from './large-photo'

export const LargePhoto: typeof native.LargePhoto = ({ source, height, ...events }) => {
  const frame = useRef<HTMLDivElement>(null)
  const begin = useEffectEvent(() => events.onLoadStart?.())
  const end = useEffectEvent((isDrawn: boolean) => (isDrawn ? events.onLoad?.() : events.onError?.()))

  useEffect(() => {
    const view = document.createElement('canvas') // it can be handed over only once
    Object.assign(view.style, { height: '100%', objectFit: 'cover', width: '100%' })
    frame.current?.append(view)
    begin()
    const { uri, headers = {} } = source
    const letGo = drawPicture(view, { uri, headers: sendableHeaders(headers), height }, end)
    return () => {
      letGo()
      view.remove()
    }
  }, [source, height])

  return <div ref={frame} style={{ inset: 0, position: 'absolute' }} />
}
