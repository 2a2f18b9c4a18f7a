import { type ReactNode, useState } from 'react'
import { ActivityIndicator, type ColorValue, Image, Pressable, StyleSheet, View } from 'react-native'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { VideoPlayer } from '@/components/video/video-player'
import { useIsScreenFocused } from '@/hooks'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useIsScreenReaderOn } from '@/platform/screen/screen-reader'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, hitSlop, palette, topInset } from '@/resources/theme'

interface VideoScreenProps {
  /** The URL of the video on this phone. Undefined until it is downloaded. */
  address: string | undefined
  /** The picture that is shown until the video is downloaded. */
  poster: ReactNode
  fit?: 'contain' | 'cover'
  closeTint?: ColorValue
}

/** A screen for one video, which plays as soon as it is downloaded. */
export const VideoScreen = ({ address, poster, fit, closeTint }: VideoScreenProps) => {
  const isFocused = useIsScreenFocused()
  const close = useCloseScreen()
  useEscapeKey(close)
  const [isPlaying, setIsPlaying] = useState(true)
  const [isBuffering, setIsBuffering] = useState(false)
  const [isCloseShown, setIsCloseShown] = useState(false)
  const hasReader = useIsScreenReaderOn()

  const onPlayingChange = (isNowPlaying: boolean) => {
    setIsPlaying(isNowPlaying)
    if (!isNowPlaying) setIsCloseShown(true)
  }

  return (
    <View style={styles.screen}>
      {address ? (
        <VideoPlayer
          address={address}
          fit={fit}
          isPlaying={isPlaying && isFocused}
          onPlayingChange={onPlayingChange}
          onBuffering={setIsBuffering}
          onPress={() => setIsCloseShown(!isCloseShown)}
        />
      ) : (
        poster
      )}
      {(!address || isBuffering) && <ActivityIndicator size="large" color={colors.onColor} />}
      {(!address || isCloseShown || hasReader) && (
        <Pressable role="button" aria-label={strings.close} hitSlop={hitSlop} onPress={close} style={styles.close}>
          <Image source={images.closeIconWhite} style={[styles.closeIcon, { tintColor: closeTint }]} />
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
