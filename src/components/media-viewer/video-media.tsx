import { useEffect, useState } from 'react'
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native'
import { VideoPlayer } from '@/components/video/video-player'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, palette } from '@/resources/theme'
import { useFullSizeVideoUrl } from './use-full-size-video-url'
import { VideoPoster } from './video-poster'

interface VideoMediaProps {
  userId: string
  basename: string
  /** Whether this is the current page and the screen is focused. Otherwise the video is paused. */
  startLoading: boolean
  onPlaybackChange?: (isPaused: boolean) => void
}

/** A page of the media viewer that shows a video. The video is downloaded when the user presses play. */
export const VideoMediaView = ({ userId, basename, startLoading, onPlaybackChange }: VideoMediaProps) => {
  const [isPlaying, setIsPlaying] = useState(false)
  const [isBuffering, setIsBuffering] = useState(false)
  const play = (isWanted: boolean) => {
    setIsPlaying(isWanted)
    onPlaybackChange?.(!isWanted)
  }
  const toggle = () => play(!isPlaying)
  const address = useFullSizeVideoUrl({ userId, basename, isWanted: isPlaying, onFailure: () => play(false) })

  useEffect(() => {
    if (!startLoading) setIsPlaying(false)
  }, [startLoading])

  return (
    <View style={styles.page}>
      {address ? (
        <VideoPlayer
          address={address}
          isPlaying={isPlaying}
          onPlayingChange={play}
          onBuffering={setIsBuffering}
          onPress={(hasPlayed) => play(!hasPlayed)}
        />
      ) : (
        <Pressable accessible={false} tabIndex={-1} onPress={toggle} style={StyleSheet.absoluteFill}>
          <VideoPoster userId={userId} basename={basename} />
        </Pressable>
      )}
      {!isPlaying && (
        <Pressable role="button" aria-label={strings.play} onPress={toggle} style={styles.play}>
          <Image source={images.playVideoIcon} style={styles.playIcon} />
        </Pressable>
      )}
      {isPlaying && (!address || isBuffering) && <ActivityIndicator size="large" color={colors.onColor} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', backgroundColor: palette.black, flex: 1, justifyContent: 'center' },
  play: {
    alignItems: 'center',
    backgroundColor: palette.black4,
    borderRadius: 50,
    height: 100,
    justifyContent: 'center',
    position: 'absolute',
    width: 100,
  },
  playIcon: { height: 44, width: 44 },
})
