import { useEffect, useRef } from 'react'
import type * as native from './looping-video'

/** The video is always muted, because browsers play sound only after a press. */
export const LoopingVideo: typeof native.LoopingVideo = ({ address, isPlaying = true, seconds }) => {
  const view = useRef<HTMLVideoElement>(null)

  useEffect(() => {
    if (isPlaying)
      view.current?.play().catch(() => {}) // ignores the error if the video is paused before it plays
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
