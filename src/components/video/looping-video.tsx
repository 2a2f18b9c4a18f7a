import 'expo-modules-core' // the video library needs it to have run
import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useVideoPlayback } from './use-video-playback'

export interface LoopingVideoProps {
  /** Of a file on this phone. */
  address: string
  /** When it plays again, it goes on where it stopped. */
  isPlaying?: boolean
  isMuted?: boolean
  /** Plays only its beginning. */
  seconds?: number
}

/** Fills its place with a video, over and over. What lies beneath is seen until there is a first frame. */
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
      surfaceType="textureView" // the other kind can't be moved smoothly, nor be seen through
      onFirstFrameRender={() => setHasFrame(true)}
      style={[StyleSheet.absoluteFill, !hasFrame && styles.hidden]}
    />
  )
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } })
