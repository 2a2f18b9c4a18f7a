import 'expo-modules-core' // `expo-modules-core` has to be loaded before the video library
import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useVideoPlayback } from './use-video-playback'

export interface LoopingVideoProps {
  /** The URL of a video file on this phone. */
  address: string
  /** Whether the video plays. After a pause, it continues where it stopped. */
  isPlaying?: boolean
  isMuted?: boolean
  /** The length of the repeated part, in seconds. By default, the whole video is repeated. */
  seconds?: number
}

/** A video that fills its container and repeats. The video is transparent until its first frame is rendered. */
export const LoopingVideo = ({ address, isPlaying = true, isMuted = false, seconds }: LoopingVideoProps) => {
  const [hasFrame, setHasFrame] = useState(false)
  const player = useVideoPlayer(address, (made) => {
    made.loop = true
    made.muted = isMuted
    if (seconds) made.timeUpdateEventInterval = 0.1
  })
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    if (seconds && currentTime > seconds) player.currentTime = 0
  })
  useVideoPlayback(player, isPlaying)

  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="cover"
      surfaceType="textureView" // lets Android move the video smoothly, and make it transparent
      onFirstFrameRender={() => setHasFrame(true)}
      style={[StyleSheet.absoluteFill, !hasFrame && styles.hidden]}
    />
  )
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } })
