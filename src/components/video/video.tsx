import 'expo-modules-core' // the video library needs it to have run
import { useVideoPlayer, type VideoSource, VideoView } from 'expo-video'
import { useEffect } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

interface VideoProps {
  source: VideoSource
  isPlaying?: boolean
  style?: StyleProp<ViewStyle>
}

/** A video that fills its frame, without sound, over and over. */
export const Video = ({ source, isPlaying = true, style }: VideoProps) => {
  const player = useVideoPlayer(source, (made) => {
    made.loop = true
    made.muted = true
  })
  useEffect(() => {
    if (isPlaying) player.play()
    else player.pause()
  }, [player, isPlaying])

  return <VideoView player={player} nativeControls={false} playsInline contentFit="cover" style={style} />
}
