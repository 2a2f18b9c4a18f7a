import { type SyntheticEvent, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import type * as native from './video-without-controls'

export type { VideoMethods } from './video-without-controls'

export const VideoWithoutControls: typeof native.VideoWithoutControls = (props) => {
  const { address, isPlaying, onProgress, onBuffering, onEnd, onRefuse, ref } = props
  const view = useRef<HTMLVideoElement>(null)
  const refuse = useEffectEvent(onRefuse)
  useImperativeHandle(ref, () => ({
    seek: (seconds) => {
      if (view.current) view.current.currentTime = seconds
    },
  }))

  useEffect(() => {
    const video = view.current
    if (!isPlaying) video?.pause()
    // Ignores an `AbortError`, because it only means that the video was paused before it played.
    else if (video) video.play().catch((error: Error) => error.name !== 'AbortError' && refuse())
  }, [isPlaying])

  const tell = ({ currentTarget: { currentTime: time, duration } }: SyntheticEvent<HTMLVideoElement>) =>
    onProgress({ time, duration: Number.isFinite(duration) ? duration : 0 })

  return (
    // biome-ignore lint/a11y/useMediaCaption: users don't add subtitles to their own videos
    <video
      ref={view}
      src={address}
      playsInline
      preload="auto"
      onLoadedMetadata={tell}
      onDurationChange={tell}
      onTimeUpdate={tell}
      onWaiting={() => onBuffering(true)}
      onPlaying={() => onBuffering(false)}
      onCanPlay={() => onBuffering(false)}
      onEnded={onEnd}
      onError={onRefuse}
      style={{ height: '100%', inset: 0, objectFit: 'contain', position: 'absolute', width: '100%' }}
    />
  )
}
