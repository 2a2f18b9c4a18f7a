import type { ImageLoadEventData } from 'expo-image'
import { type ReactNode, useState } from 'react'
import { ActivityIndicator, Image, PixelRatio, StyleSheet, View } from 'react-native'
import { getMediaSource } from '@/api/media'
import { BasePicture } from '@/components/photo/base-picture'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { formatBytes } from '@/core/utilities/numbers'
import { images } from '@/resources/images'
import { colors, palette, scaleSize } from '@/resources/theme'
import type { MessagePicture, ShownMessage } from '../message-row-props'
import { getPictureWidth, PICTURE_HEIGHT } from './sizes'

interface SentPictureProps {
  label: string
  message: ShownMessage
  picture: MessagePicture
  /** Rendered in the middle of the picture. */
  children?: ReactNode
}

/** Measured aspect ratios by the preview's URL, for messages that don't contain the aspect ratio. */
const measured = new Map<string, number>()
/** The URLs of pictures that have been loaded. These pictures appear at once the next time, without a preview. */
const familiar = new Set<string>()

const density = PixelRatio.get()
const sharpAddress = ({ addressAt }: MessagePicture, ratio: number) =>
  addressAt(Math.round(getPictureWidth(ratio) * density), Math.round(PICTURE_HEIGHT * density))

/** Loads the preview first, then the picture in the screen's resolution. */
const usePicture = (picture: MessagePicture) => {
  const { aspectRatio, preview } = picture
  const known = aspectRatio ?? measured.get(preview)
  const [first, setFirst] = useState<'isAwaited' | 'isThere' | 'isLost'>(preview ? 'isAwaited' : 'isLost')
  const [isFamiliar] = useState(() => known !== undefined && familiar.has(sharpAddress(picture, known)))
  const ratio = known ?? 1

  return {
    width: getPictureWidth(ratio),
    isLost: first === 'isLost',
    isFamiliar,
    sharp: first === 'isAwaited' && !isFamiliar ? undefined : sharpAddress(picture, ratio),
    onPreview: ({ source: { width, height } }: ImageLoadEventData) => {
      if (!known && width && height) measured.set(preview, width / height)
      setFirst('isThere')
    },
    onPreviewLost: () => setFirst('isLost'),
  }
}

/** A photo, or the still image of a video. Its height is reserved while it loads. */
export const SentPicture = ({ label, message, picture, children }: SentPictureProps) => {
  const { delivery, uploadProgress } = message
  const { width, isLost, isFamiliar, sharp, onPreview, onPreviewLost } = usePicture(picture)
  const isNarrow = width < WIDTH_OF_PROGRESS

  return (
    <View role="img" aria-label={label} style={[styles.place, { width }]}>
      {isLost && <Image source={images.mediaIcon} style={styles.lost} />}
      {picture.preview && !isFamiliar && (
        <BasePicture
          source={getMediaSource(picture.preview)}
          onLoad={onPreview}
          onError={onPreviewLost}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
      )}
      {sharp && (isLost || sharp !== picture.preview) && (
        <RetryingImage
          source={getMediaSource(sharp)}
          onLoad={() => familiar.add(sharp)}
          contentFit="cover"
          transition={isFamiliar ? 0 : 200}
          style={StyleSheet.absoluteFill}
        />
      )}
      {children}
      {delivery === 'sending' && <ActivityIndicator size="large" color={palette.lightBlue} />}
      {uploadProgress && (
        <Text style={[styles.progress, isNarrow && styles.narrowProgress]}>
          {`${formatBytes(uploadProgress.loaded)} /${isNarrow ? '\n' : ' '}${formatBytes(uploadProgress.total)}`}
        </Text>
      )}
    </View>
  )
}

const ICON = scaleSize(42)
/** In points. On narrower pictures, the upload progress has two lines. */
const WIDTH_OF_PROGRESS = 120

const styles = StyleSheet.create({
  place: {
    alignItems: 'center',
    backgroundColor: palette.paperWhite,
    height: PICTURE_HEIGHT,
    justifyContent: 'center',
  },
  lost: { height: ICON, position: 'absolute', tintColor: palette.linkWater, width: ICON },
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
  narrowProgress: { left: 4, paddingHorizontal: 5, textAlign: 'center' },
})
