import { ActivityIndicator, type FocusEvent, Pressable, StyleSheet } from 'react-native'
import { getPhotoByPath, PhotoTransformation, userPhotoPath, userVideoPath } from '@/api/media'
import { FastPhoto } from '@/components/photo/fast-photo'
import { LoggerServices } from '@/core/logger'
import { useImageLoadingDurationLogger } from '@/hooks'
import type { UserMediaFile } from '@/models/people/user-details'
import { isFocusedByKeyboard } from '@/platform/touch/keyboard-focus'
import { strings } from '@/resources/strings'
import { palette, scaleSize, squareImageSize } from '@/resources/theme'
import { getGallerySizes } from './gallery-sizes'
import { VideoGalleryItem } from './video-gallery-item'

interface GalleryItemProps {
  attendeeId: string
  media: UserMediaFile
  small: boolean
  /** Whether a video may play. False while the item isn't visible. */
  isPlaying: boolean
  /** Whether the row already contains the same photo or video. Keyboards and screen readers skip such copies. */
  isCopy: boolean
  onMediaPress: (media: UserMediaFile) => void
  onKeyboardFocus: () => void
}

const isVideo = ({ mediatype }: UserMediaFile) => mediatype?.startsWith('video') ?? false

/** A photo or video in a person's gallery. */
export const GalleryItem = (props: GalleryItemProps) => {
  const { attendeeId, media, small, isPlaying, isCopy, onMediaPress, onKeyboardFocus } = props
  const { width, height } = getGallerySizes(small)

  return (
    <Pressable
      role="button"
      aria-label={isVideo(media) ? strings.video : strings.photo}
      aria-hidden={isCopy}
      tabIndex={isCopy ? -1 : 0}
      onFocus={({ target }: FocusEvent) => isFocusedByKeyboard(target) && onKeyboardFocus()}
      onPress={() => onMediaPress(media)}
      style={[styles.tile, { height, width }]}
    >
      {isVideo(media) ? (
        <VideoGalleryItem basename={media.basename} userId={attendeeId} isPlaying={isPlaying} />
      ) : (
        <PhotoGalleryItem media={media} userId={attendeeId} />
      )}
    </Pressable>
  )
}

const PhotoGalleryItem = ({ media: { basename, mediatype }, userId }: { media: UserMediaFile; userId: string }) => {
  const { isLoading, onLoadStart, onLoadEnd, onLoadError } = useImageLoadingDurationLogger(LoggerServices.ProfileScreen)
  const source = mediatype?.startsWith('image')
    ? getPhotoByPath({
        path: userPhotoPath(userId, basename),
        transformation: PhotoTransformation.DetectFace,
        size: squareImageSize,
      })
    : getPhotoByPath({ path: userVideoPath(userId, basename, true), size: squareImageSize })
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : ''

  return (
    <>
      <FastPhoto
        source={source}
        placeholder={null}
        onLoadStart={onLoadStart}
        onLoad={onLoadEnd(uri)}
        onError={onLoadError(uri)}
        style={StyleSheet.absoluteFill}
      />
      {isLoading && <ActivityIndicator color={palette.lightBlue} />}
    </>
  )
}

const styles = StyleSheet.create({
  tile: {
    backgroundColor: palette.white12,
    borderRadius: scaleSize(5),
    justifyContent: 'center',
    overflow: 'hidden',
  },
})
