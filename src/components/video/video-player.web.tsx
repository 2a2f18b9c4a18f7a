import { type MouseEvent, useEffect, useEffectEvent, useRef } from 'react'
import type * as native from './video-player'

const CONTROLS = 72 // in px, the height of the controls at the lower edge of the video

const isFinger = (event: Event) => event instanceof PointerEvent && event.pointerType === 'touch'

const isOnControls = ({ offsetY, currentTarget }: { offsetY: number; currentTarget: EventTarget | null }) =>
  currentTarget instanceof HTMLElement && offsetY > currentTarget.clientHeight - CONTROLS

export const VideoPlayer: typeof native.VideoPlayer = (props) => {
  const { address, fit = 'contain', isPlaying, onPlayingChange, onBuffering, onPress } = props
  const view = useRef<HTMLVideoElement>(null)
  const refuse = useEffectEvent(() => onPlayingChange(false))

  useEffect(() => {
    // A drag on the controls seeks within the video, so it must not open the next page of the media viewer.
    const hold = (event: PointerEvent) => isOnControls(event) && event.stopPropagation()
    view.current?.addEventListener('pointerdown', hold)
  }, [])
  useEffect(() => {
    const video = view.current
    if (!isPlaying) video?.pause()
    else if (video?.paused) video.play().catch(refuse)
  }, [isPlaying])

  const press = ({ currentTarget, nativeEvent }: MouseEvent<HTMLVideoElement>) => {
    if (isOnControls({ currentTarget, offsetY: nativeEvent.offsetY })) return
    nativeEvent.preventDefault() // keeps the browser from also playing or pausing the video
    onPress(isPlaying)
  }

  return (
    // biome-ignore lint/a11y/useMediaCaption: users don't add subtitles to their own videos
    <video
      ref={view}
      src={address}
      controls
      controlsList="nodownload noplaybackrate"
      disablePictureInPicture
      playsInline
      preload="auto"
      onClick={(event) => isFinger(event.nativeEvent) || press(event)}
      // Handles touches with `pointerup`, because their `click` event is only for the browser's own controls.
      onPointerUp={(event) => isFinger(event.nativeEvent) && press(event)}
      onPlay={() => onPlayingChange(true)}
      onPause={() => onPlayingChange(false)}
      onError={() => onPlayingChange(false)}
      onWaiting={() => onBuffering(true)}
      onPlaying={() => onBuffering(false)}
      style={{
        background: 'black',
        height: '100%',
        inset: 0,
        objectFit: fit,
        position: 'absolute',
        width: '100%',
      }}
    />
  )
}
