import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native'
import { useFullVideo } from '@/components/media-viewer/use-full-video'
import { VideoPoster } from '@/components/media-viewer/video-poster'
import { VideoPlayer } from '@/components/video/video-player'
import { Navigator } from '@/navigation/navigator'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, hitSlop, palette, topInset } from '@/resources/theme'

/** One video of somebody, which plays as soon as it is there. */
export const VideoModal = () => {
  const { userId, basename } = useParams<'VideoModal'>()
  const isFocused = useIsFocused()
  const address = useFullVideo({ userId, basename, isWanted: isFocused })
  const [isPlaying, setIsPlaying] = useState(true)
  const [isBuffering, setIsBuffering] = useState(false)
  const [isCloseShown, setIsCloseShown] = useState(false)

  const onPlayingChange = (isNowPlaying: boolean) => {
    setIsPlaying(isNowPlaying)
    if (!isNowPlaying) setIsCloseShown(true)
  }

  return (
    <View style={styles.screen}>
      {address ? (
        <VideoPlayer
          address={address}
          isPlaying={isPlaying && isFocused}
          onPlayingChange={onPlayingChange}
          onBuffering={setIsBuffering}
          onPress={() => setIsCloseShown(!isCloseShown)}
        />
      ) : (
        <VideoPoster userId={userId} basename={basename} />
      )}
      {(!address || isBuffering) && <ActivityIndicator size="large" color={colors.onColor} />}
      {(!address || isCloseShown) && (
        <Pressable
          role="button"
          aria-label={strings.close}
          hitSlop={hitSlop}
          onPress={Navigator.pop}
          style={styles.close}
        >
          <Image source={images.closeIconWhite} style={styles.closeIcon} />
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.black, flex: 1, justifyContent: 'center' },
  close: { position: 'absolute', right: 20, top: topInset + 20 },
  closeIcon: { height: 24, width: 24 },
})
