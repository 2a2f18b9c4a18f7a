import { memo } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import {
  isUploading,
  isUploadingOrDeleting,
  isVideo,
  OwnMediaPreview,
  type OwnMediaPreviewProps,
} from '@/account/components/own-media-preview'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { chatHeaderAvatarSize, palette } from '@/resources/theme'
import { galleryTileStyles } from './gallery-tile-styles'

interface GalleryItemProps extends Pick<OwnMediaPreviewProps, 'media' | 'userId' | 'progress'> {
  isShown: boolean
}

/** A tile with one photo or video of the user. */
export const GalleryItem = memo(({ media, userId, progress, isShown }: GalleryItemProps) => (
  <PressableInScrollView
    role="button"
    aria-label={isVideo(media) ? strings.video : strings.photo}
    aria-busy={isUploadingOrDeleting(media)}
    disabled={isUploadingOrDeleting(media)}
    onPress={() => Navigator.navigate(AccountRoutes.ViewMedia, { media, userId })}
    style={({ pressed }) => [galleryTileStyles.tile, pressed && galleryTileStyles.pressed]}
  >
    {isShown && <OwnMediaPreview media={media} userId={userId} size={chatHeaderAvatarSize} progress={progress} />}
    {isVideo(media) && !isUploading(media) && (
      <View style={styles.play}>
        <Image source={images.playVideoIcon} style={styles.playIcon} />
      </View>
    )}
  </PressableInScrollView>
))

const styles = StyleSheet.create({
  play: { backgroundColor: palette.black4, borderRadius: 14, padding: 6, position: 'absolute', right: 6, top: 6 },
  playIcon: { height: 16, width: 16 },
})
