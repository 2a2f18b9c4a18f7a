import { Image, StyleSheet, View } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, palette, scaleSize } from '@/resources/theme'
import type { MessagePicture, ShownMessage } from '../message-row-props'
import { SentPicture } from './sent-picture'

/** A message with a video. The play icon is hidden while the video is being sent. */
export const VideoMessage = (video: { message: ShownMessage; picture: MessagePicture }) => (
  <SentPicture {...video} label={strings.video}>
    {video.message.delivery !== 'sending' && (
      <View style={styles.play}>
        <Image source={images.playIcon} style={styles.icon} />
      </View>
    )}
  </SentPicture>
)

const PLAY = scaleSize(42)
const ICON = scaleSize(34)

const styles = StyleSheet.create({
  play: {
    alignItems: 'center',
    backgroundColor: palette.electricViolet5,
    borderRadius: PLAY / 2,
    height: PLAY,
    justifyContent: 'center',
    width: PLAY,
  },
  icon: { height: ICON, tintColor: colors.onColor, width: ICON },
})
