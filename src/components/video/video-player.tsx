import 'expo-modules-core' // the video library needs it to have run
import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useRef } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { systemButtonsHeight } from '@/resources/theme'

export interface VideoPlayerProps {
  /** Of a file on this phone. */
  address: string
  /** Whole unless told. */
  fit?: 'contain' | 'cover'
  isPlaying: boolean
  /** By the player's own controls, at the end, or because it can't be played. */
  onPlayingChange: (isPlaying: boolean) => void
  onBuffering: (isBuffering: boolean) => void
  /** On the video. */
  onPress: () => void
}

/** A whole video with the phone's own controls. One that has come to its end begins anew. */
export const VideoPlayer = (props: VideoPlayerProps) => {
  const { address, fit = 'contain', isPlaying, onPlayingChange, onBuffering, onPress } = props
  const isAtEnd = useRef(false)
  const player = useVideoPlayer(address)

  useEffect(() => {
    if (!isPlaying) return player.pause()
    if (isAtEnd.current) player.currentTime = 0
    isAtEnd.current = false
    player.play()
  }, [player, isPlaying])
  useEventListener(player, 'playingChange', () => {
    const isWaiting = !player.playing && player.status === 'loading' // after a seek, for one: it isn't paused
    if (!isWaiting) onPlayingChange(player.playing)
  })
  useEventListener(player, 'playToEnd', () => {
    isAtEnd.current = true
    onPlayingChange(false)
  })
  useEventListener(player, 'statusChange', ({ status }) => {
    onBuffering(status === 'loading')
    if (status === 'error') onPlayingChange(false)
  })

  return (
    <Pressable accessible={false} onPress={onPress} style={StyleSheet.absoluteFill}>
      <VideoView player={player} nativeControls contentFit={fit} style={styles.video} />
    </Pressable>
  )
}

/** Its controls stand at the lower edge. */
const styles = StyleSheet.create({ video: { ...StyleSheet.absoluteFill, bottom: systemButtonsHeight } })
