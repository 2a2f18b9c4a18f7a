import { memo, useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native'
import {
  isUploading,
  isUploadingOrDeleting,
  isVideo,
  OwnMediaPreview,
  type OwnMediaPreviewProps,
} from '@/account/components/own-media-preview'
import { Text } from '@/components/text/text'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette } from '@/resources/theme'
import { cardHeight, cardSize, cardWidth } from './card-sizes'

type GalleryItemProps = Pick<OwnMediaPreviewProps, 'media' | 'userId' | 'progress'> & {
  /** Whether this is the main photo or video of the profile. */
  isMain: boolean
}

/** A photo or video of the user. Pressing it opens it in full size. */
export const GalleryItem = memo(({ media, userId, isMain, progress }: GalleryItemProps) => {
  const [isLoading, setIsLoading] = useState(true)
  const isMarked = isMain && !isLoading
  const kind = isVideo(media) ? strings.video : strings.photo

  return (
    <Pressable
      role="button"
      aria-label={isMain ? `${kind}, ${strings.main}` : kind}
      aria-busy={isUploadingOrDeleting(media)}
      disabled={isUploadingOrDeleting(media)}
      onPress={() => Navigator.navigate(AccountRoutes.ViewMedia, { media, userId })}
      style={({ pressed }) => [styles.card, isMarked && styles.main, pressed && styles.pressed]}
    >
      <OwnMediaPreview
        media={media}
        userId={userId}
        size={cardSize}
        progress={progress}
        onLoadStart={() => setIsLoading(true)}
        onLoadEnd={() => setIsLoading(false)}
      />
      {isLoading && !isUploading(media) && <ActivityIndicator color={palette.lightBlue} />}
      {isMarked && <Text style={styles.label}>{strings.main}</Text>}
    </Pressable>
  )
})

const styles = StyleSheet.create({
  card: {
    backgroundColor: palette.paperWhite,
    borderRadius: 10,
    height: cardHeight,
    justifyContent: 'center',
    overflow: 'hidden',
    width: cardWidth,
  },
  main: { borderColor: palette.electricViolet, borderRadius: 15, borderWidth: 5 },
  pressed: { opacity: 0.7 },
  label: {
    backgroundColor: palette.electricViolet,
    borderBottomRightRadius: 10,
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: 13,
    left: 0,
    lineHeight: 18,
    paddingBottom: 3,
    paddingHorizontal: 8,
    position: 'absolute',
    top: 0,
  },
})
