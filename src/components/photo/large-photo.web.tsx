import { useEffect, useEffectEvent, useRef } from 'react'
import { Subscription } from 'rxjs'
import { drawPicture } from '@/platform/picture-worker'
import { sendableHeaders } from '@/platform/sendable-headers'
import { whenIdle } from '@/platform/when-idle'
import type * as native from './large-photo'

const LONGEST_WAIT = 1000

export const LargePhoto: typeof native.LargePhoto = ({ source, height, canWait = false, ...events }) => {
  const frame = useRef<HTMLDivElement>(null)
  const begin = useEffectEvent(() => events.onLoadStart?.())
  const end = useEffectEvent((isDrawn: boolean) => (isDrawn ? events.onLoad?.() : events.onError?.()))

  useEffect(() => {
    const { current: view } = frame
    if (!view) return
    begin()
    const { uri, headers = {} } = source
    const request = { uri, headers: sendableHeaders(headers), height: height ?? view.clientHeight }
    if (!canWait) return drawPicture(view, request, end)
    const waiting = new Subscription()
    waiting.add(whenIdle(() => waiting.add(drawPicture(view, request, end)), LONGEST_WAIT))
    return () => waiting.unsubscribe()
  }, [source, height, canWait])

  return <div ref={frame} style={{ inset: 0, position: 'absolute' }} />
}
