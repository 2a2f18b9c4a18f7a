import 'expo-modules-core' // `expo-modules-core` has to be loaded before the video library
import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useRef } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { isTap } from '@/platform/touch/taps'
import { bottomInset, screenHeight, systemButtonsHeight, topInset } from '@/resources/theme'
import { useVideoPlayback } from './use-video-playback'

export interface VideoPlayerProps {
  /** The URL of a video file on this phone. */
  address: string
  /** `contain` shows the whole video. `cover` fills the container, and cuts off the rest. */
  fit?: 'contain' | 'cover'
  isPlaying: boolean
  /** Called when the video starts or stops, for example at its end, or when the user presses its controls. */
  onPlayingChange: (isPlaying: boolean) => void
  onBuffering: (isBuffering: boolean) => void
  /**
   * Called when the user presses the video, but not its controls. `hasPlayed` is whether the video played before the
   * press.
   */
  onPress: (hasPlayed: boolean) => void
}

/** In points. The height of the phone's controls at the upper and the lower edge of the video. */
const CONTROLS = 100
const isOnControls = ({ pageY }: { pageY: number }) =>
  pageY < topInset + CONTROLS || pageY > screenHeight - bottomInset - CONTROLS

/** A video with the phone's own controls. */
export const VideoPlayer = (props: VideoPlayerProps) => {
  const { address, fit = 'contain', isPlaying, onPlayingChange, onBuffering, onPress } = props
  const isAtEnd = useRef(false)
  const touch = useRef({ pageX: 0, pageY: 0, hasPlayed: false })
  const player = useVideoPlayer(address)

  useEffect(() => {
    if (!isPlaying) return
    if (isAtEnd.current) player.currentTime = 0
    isAtEnd.current = false
  }, [player, isPlaying])
  useVideoPlayback(player, isPlaying, () => onPlayingChange(false))
  useEventListener(player, 'playingChange', () => {
    if (player.playing) onPlayingChange(true)
  })
  useEventListener(player, 'playToEnd', () => {
    isAtEnd.current = true
    onPlayingChange(false)
  })
  useEventListener(player, 'statusChange', ({ status }) => {
    onBuffering(status === 'loading')
    if (status === 'error') onPlayingChange(false)
  })

  const begin = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    touch.current = { pageX, pageY, hasPlayed: isPlaying }
  }
  const end = ({ nativeEvent }: GestureResponderEvent) => {
    const { current: start } = touch
    if (isTap(start, nativeEvent) && !isOnControls(start)) onPress(start.hasPlayed)
  }

  return (
    <View onTouchStart={begin} onTouchEnd={end} style={StyleSheet.absoluteFill}>
      <VideoView player={player} nativeControls contentFit={fit} style={styles.video} />
    </View>
  )
}

/** Keeps the controls at the lower edge of the video above Android's system buttons. */
const styles = StyleSheet.create({ video: { ...StyleSheet.absoluteFill, bottom: systemButtonsHeight } })
