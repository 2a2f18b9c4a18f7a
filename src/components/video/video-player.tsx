import 'expo-modules-core' // the video library needs it to have run
import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useRef } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { isTap } from '@/platform/touch/taps'
import { bottomInset, screenHeight, systemButtonsHeight, topInset } from '@/resources/theme'
import { useVideoPlayback } from './use-video-playback'

export interface VideoPlayerProps {
  /** Of a file on this phone. */
  address: string
  /** Whole unless told. */
  fit?: 'contain' | 'cover'
  isPlaying: boolean
  /** By the player's own controls, at the end, or because it can't be played. */
  onPlayingChange: (isPlaying: boolean) => void
  onBuffering: (isBuffering: boolean) => void
  /**
   * On the video, away from the controls along its edges. By then the phone's own button in the middle may have acted:
   * what counts is whether the video played before.
   */
  onPress: (hasPlayed: boolean) => void
}

/** The height of the phone's controls, above and below. */
const CONTROLS = 100
const isOnControls = ({ pageY }: { pageY: number }) =>
  pageY < topInset + CONTROLS || pageY > screenHeight - bottomInset - CONTROLS

/** A whole video with the phone's own controls. One that has come to its end begins anew. */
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

/** Its controls stand at the lower edge. */
const styles = StyleSheet.create({ video: { ...StyleSheet.absoluteFill, bottom: systemButtonsHeight } })
