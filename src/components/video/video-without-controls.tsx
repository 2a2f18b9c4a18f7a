import 'expo-modules-core' // the video library needs it to have run
import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { type Ref, useImperativeHandle } from 'react'
import { StyleSheet } from 'react-native'
import { useVideoPlayback } from './use-video-playback'

export interface VideoWithoutControlsProps {
  /** Of a file on this phone. */
  address: string
  isPlaying: boolean
  /** In seconds. The duration is 0 while it isn't known. */
  onProgress: (progress: { time: number; duration: number }) => void
  onBuffering: (isBuffering: boolean) => void
  onEnd: () => void
  /** It can't be played, or not before somebody presses play: a call has stopped it, for one. */
  onRefuse: () => void
  ref: Ref<VideoMethods>
}

export interface VideoMethods {
  seek: (seconds: number) => void
}

/** A whole video without any control: the screen has its own. */
export const VideoWithoutControls = (props: VideoWithoutControlsProps) => {
  const { address, isPlaying, onProgress, onBuffering, onEnd, onRefuse, ref } = props
  const player = useVideoPlayer(address, (made) => {
    made.timeUpdateEventInterval = 0.25
  })
  useImperativeHandle(ref, () => ({
    seek: (seconds) => {
      player.currentTime = seconds
    },
  }))

  useVideoPlayback(player, isPlaying, onRefuse)
  useEventListener(player, 'sourceLoad', ({ duration }) => onProgress({ time: player.currentTime, duration }))
  useEventListener(player, 'timeUpdate', ({ currentTime }) =>
    onProgress({ time: currentTime, duration: player.duration }),
  )
  useEventListener(player, 'playToEnd', onEnd)
  useEventListener(player, 'statusChange', ({ status }) => {
    onBuffering(status === 'loading')
    if (status === 'error') onRefuse()
  })

  return <VideoView player={player} nativeControls={false} contentFit="contain" style={StyleSheet.absoluteFill} />
}
