import { useEffect, useRef } from 'react'
import type * as native from './looping-video'

/** Always without sound: browsers play it only after a press. */
export const LoopingVideo: typeof native.LoopingVideo = ({ address, isPlaying = true, seconds }) => {
  const view = useRef<HTMLVideoElement>(null)

  useEffect(() => {
    if (isPlaying)
      view.current?.play().catch(() => {}) // it was paused before it could begin
    else view.current?.pause()
  }, [isPlaying])

  return (
    <video
      ref={view}
      src={address}
      muted
      loop
      playsInline
      preload="auto"
      onTimeUpdate={({ currentTarget }) => {
        if (seconds && currentTarget.currentTime > seconds) currentTarget.currentTime = 0
      }}
      style={{ height: '100%', inset: 0, objectFit: 'cover', position: 'absolute', width: '100%' }}
    />
  )
}
