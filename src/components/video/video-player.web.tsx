import { type MouseEvent, useEffect, useEffectEvent, useRef } from 'react'
import type * as native from './video-player'

const CONTROLS = 72 // px at the lower edge

const isFinger = (event: Event) => event instanceof PointerEvent && event.pointerType === 'touch'

const isOnControls = ({ offsetY, currentTarget }: { offsetY: number; currentTarget: EventTarget | null }) =>
  currentTarget instanceof HTMLElement && offsetY > currentTarget.clientHeight - CONTROLS

export const VideoPlayer: typeof native.VideoPlayer = (props) => {
  const { address, fit = 'contain', isPlaying, onPlayingChange, onBuffering, onPress } = props
  const view = useRef<HTMLVideoElement>(null)
  const refuse = useEffectEvent(() => onPlayingChange(false))

  useEffect(() => {
    // A drag there moves through the video, and turns no page.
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
    nativeEvent.preventDefault() // the browser would play or pause by itself
    onPress(isPlaying)
  }

  return (
    // biome-ignore lint/a11y/useMediaCaption: people film themselves without subtitles
    <video
      ref={view}
      src={address}
      controls
      controlsList="nodownload noplaybackrate"
      disablePictureInPicture
      playsInline
      preload="auto"
      onClick={(event) => isFinger(event.nativeEvent) || press(event)}
      onPointerUp={(event) => isFinger(event.nativeEvent) && press(event)} // its click goes to the controls alone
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
