import type { ImageLoadEventData } from 'expo-image'
import { useState } from 'react'
import { ActivityIndicator, Image, PixelRatio, StyleSheet, View } from 'react-native'
import { sourceOfAddress } from '@/api/media'
import { PersistentImage } from '@/components/photo/persistent-image'
import { Picture } from '@/components/photo/picture'
import { Text } from '@/components/text/text'
import { formatBytes } from '@/core/utilities/numbers'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, palette, scaleSize } from '@/resources/theme'
import type { MessagePicture, ShownMessage } from '../message-row-props'
import { PICTURE_HEIGHT, pictureWidth } from './sizes'

interface PictureBodyProps {
  message: ShownMessage
  picture: MessagePicture
  isVideo: boolean
}

/** Proportions that the messages didn't tell, by address: known as long as the application runs. */
const measured = new Map<string, number>()

const useAspectRatio = ({ aspectRatio, preview }: MessagePicture) => {
  const [seen, setSeen] = useState<number>()
  const keep = (ratio: number) => {
    measured.set(preview, ratio)
    setSeen(ratio)
  }
  return {
    ratio: aspectRatio ?? measured.get(preview) ?? seen,
    onLoad: ({ source }: ImageLoadEventData) => keep(source.width / source.height || 1),
    onError: () => setSeen(1),
  }
}

const density = PixelRatio.get()

/** A photo, or the still of a video: small at first, then as sharp as the screen. */
export const PictureBody = ({ message, picture, isVideo }: PictureBodyProps) => {
  const { delivery, uploadProgress } = message
  const { ratio, ...measuring } = useAspectRatio(picture)
  const width = pictureWidth(ratio)
  const address = ratio ? picture.addressAt(width * density, PICTURE_HEIGHT * density) : picture.preview

  return (
    <View role="img" aria-label={isVideo ? strings.video : strings.photo} style={[styles.place, { width }]}>
      <Picture
        source={sourceOfAddress(picture.preview)}
        {...(!ratio && measuring)}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      {address !== picture.preview && (
        <PersistentImage
          source={sourceOfAddress(address)}
          contentFit="cover"
          transition={200}
          style={StyleSheet.absoluteFill}
        />
      )}
      {isVideo && delivery !== 'sending' && (
        <View style={styles.play}>
          <Image source={images.playIcon} style={styles.playIcon} />
        </View>
      )}
      {delivery === 'sending' && <ActivityIndicator size="large" color={palette.lightBlue} />}
      {uploadProgress && (
        <Text style={styles.progress}>
          {formatBytes(uploadProgress.loaded)} / {formatBytes(uploadProgress.total)}
        </Text>
      )}
    </View>
  )
}

const PLAY = scaleSize(42)
const PLAY_ICON = scaleSize(34)

const styles = StyleSheet.create({
  place: {
    alignItems: 'center',
    backgroundColor: palette.paperWhite,
    height: PICTURE_HEIGHT,
    justifyContent: 'center',
  },
  play: {
    alignItems: 'center',
    backgroundColor: palette.electricViolet5,
    borderRadius: PLAY / 2,
    height: PLAY,
    justifyContent: 'center',
    width: PLAY,
  },
  playIcon: { height: PLAY_ICON, tintColor: colors.onColor, width: PLAY_ICON },
  progress: {
    backgroundColor: palette.black4,
    borderRadius: 15,
    color: colors.onColor,
    fontSize: 11,
    left: 7,
    lineHeight: 12,
    overflow: 'hidden',
    paddingHorizontal: 7,
    paddingVertical: 2,
    position: 'absolute',
    top: 7,
  },
})
