import { memo } from 'react'
import { Image, Pressable, StyleSheet } from 'react-native'
import { isUploading, isVideo, OwnMedium, type OwnMediumProps } from '@/account/components/own-medium'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { chatHeaderAvatarSize } from '@/resources/theme'
import { tileStyles } from './tile-styles'

type GalleryItemProps = Pick<OwnMediumProps, 'media' | 'userId' | 'progress'>

/** One photo or video of the user. */
export const GalleryItem = memo(({ media, userId, progress }: GalleryItemProps) => (
  <Pressable
    role="button"
    aria-label={isVideo(media) ? strings.video : strings.photo}
    aria-busy={isUploading(media)}
    disabled={isUploading(media)}
    onPress={() => Navigator.navigate(AccountRoutes.ViewMedia, { media, userId })}
    style={({ pressed }) => [tileStyles.tile, pressed && tileStyles.pressed]}
  >
    <OwnMedium media={media} userId={userId} size={chatHeaderAvatarSize} progress={progress} />
    {isVideo(media) && !isUploading(media) && <Image source={images.playVideoIcon} style={styles.play} />}
  </Pressable>
))

const styles = StyleSheet.create({ play: { height: 24, position: 'absolute', right: 6, top: 6, width: 24 } })
