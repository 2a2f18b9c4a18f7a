import 'expo-modules-core' // `expo-modules-core` has to be loaded before the video library
import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { type Ref, useImperativeHandle } from 'react'
import { StyleSheet } from 'react-native'
import { useVideoPlayback } from './use-video-playback'

export interface VideoWithoutControlsProps {
  /** The URL of a video file on this phone. */
  address: string
  isPlaying: boolean
  /**
   * Called when the video has loaded, and regularly while it plays. Both values are in seconds. An unknown duration is
   * 0.
   */
  onProgress: (progress: { time: number; duration: number }) => void
  onBuffering: (isBuffering: boolean) => void
  onEnd: () => void
  /** Called if the video can't be played. On phones, also called if something else pauses it, such as a phone call. */
  onRefuse: () => void
  ref: Ref<VideoMethods>
}

export interface VideoMethods {
  seek: (seconds: number) => void
}

/** A video without controls, for screens with controls of their own. */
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
