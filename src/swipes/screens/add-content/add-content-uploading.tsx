import { Image, StyleSheet, View } from 'react-native'
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { CloseScreenButton } from '@/components/sheet/close-screen-button'
import { SpokenText } from '@/components/text/spoken-text'
import { LoopingVideo } from '@/components/video/looping-video'
import { context } from '@/context'
import { useStream } from '@/hooks'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import { strings } from '@/resources/strings'
import { brandFontFamilySemibold, colors, deviceHeight, deviceWidth, palette, scaleSize } from '@/resources/theme'

const maxProgressBarWidth = deviceWidth - 2 * scaleSize(60)
const photoHeight = deviceHeight * 0.55

const none = { loaded: 0, total: 1 }

/** The progress of the upload, from 0 to 1. Undefined after the upload. */
const useProgress = ({ uri }: PickedMedia) => {
  const media = useStream(context.currentUser.selectors.media$)
  const uploadProgress = useStream(context.currentUser.selectors.uploadProgress$)
  const uploading = media?.find(({ _uri }) => _uri === uri)
  if (!uploading) return
  const { loaded, total } = uploadProgress[uploading._filename ?? ''] ?? none
  return loaded / total
}

/** Shows the photo or video that is being uploaded, and the progress. */
export const AddContentUploading = ({ selectedMedia }: { selectedMedia: PickedMedia }) => {
  const progress = useProgress(selectedMedia)
  const share = progress ?? 1
  const width = maxProgressBarWidth * share
  const growing = useAnimatedStyle(() => ({ width: withTiming(width, { duration: 400, easing: Easing.linear }) }))
  const { uri, type } = selectedMedia

  return (
    <View style={styles.screen}>
      <View style={styles.photo}>
        {type?.startsWith('image') ? (
          <Image source={{ uri }} style={StyleSheet.absoluteFill} />
        ) : (
          <LoopingVideo address={uri} isMuted />
        )}
      </View>
      <View role="progressbar" aria-valuemin={0} aria-valuemax={1} aria-valuenow={share} style={styles.track}>
        <Animated.View style={[styles.bar, growing]} />
      </View>
      <SpokenText role="status" style={styles.status}>
        {progress === undefined ? strings.complete : strings['uploading-your-content']}
      </SpokenText>
      <CloseScreenButton />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', backgroundColor: colors.brandGround, flex: 1, justifyContent: 'center' },
  photo: {
    aspectRatio: 9 / 16,
    backgroundColor: palette.white2,
    borderRadius: 20,
    height: photoHeight,
    overflow: 'hidden',
  },
  track: {
    backgroundColor: palette.white2,
    borderRadius: 4,
    height: 8,
    marginTop: 40,
    overflow: 'hidden',
    width: maxProgressBarWidth,
  },
  bar: { backgroundColor: colors.onColor, borderRadius: 4, height: 8 },
  status: { color: colors.onColor, fontFamily: brandFontFamilySemibold, fontSize: 18, lineHeight: 24, marginTop: 16 },
})
