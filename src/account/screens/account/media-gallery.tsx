import { Image, StyleSheet, View } from 'react-native'
import { useUploadErrorAlert } from '@/components/add-media/upload-error'
import { useAddMedia } from '@/components/add-media/use-add-media'
import { Button } from '@/components/button/button'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { context } from '@/context'
import { config } from '@/core/configuration'
import { useCurrentUser, useCurrentUserId, useStream } from '@/hooks'
import { AccountRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'
import { GalleryItem } from './gallery-item'
import { galleryTileStyles } from './gallery-tile-styles'

const ROW = 3

interface MediaGalleryProps {
  /** Whether the tiles show previews of the photos and videos. */
  arePhotosShown: boolean
}

/** The user's photos and videos. The user can add more with the empty tiles. */
export const MediaGallery = ({ arePhotosShown }: MediaGalleryProps) => {
  const media = useStream(context.currentUser.selectors.media$)
  const { uploadProgress } = useCurrentUser()
  const userId = useCurrentUserId() // not the id from `useCurrentUser`, which may arrive later
  const { handleAddMedia } = useAddMedia()
  const addMedia = () => handleAddMedia(AccountRoutes.Account)
  useUploadErrorAlert()

  return (
    <View style={styles.gallery}>
      <View style={styles.button}>
        <Button title={strings['add-media']} onPress={addMedia} />
        {config.paramWithPath('features.showXmasTheme') && <Lights />}
      </View>
      <View style={styles.grid}>
        {media?.map((medium) => (
          <GalleryItem
            key={medium.basename || medium._filename}
            media={medium}
            userId={userId}
            progress={uploadProgress[medium._filename ?? '']}
            isShown={arePhotosShown}
          />
        ))}
        {Array.from({ length: ROW - ((media?.length ?? 0) % ROW) }, (_, index) => (
          <PressableInScrollView
            // biome-ignore lint/suspicious/noArrayIndexKey: the empty tiles are all the same
            key={index}
            role="button"
            aria-label={strings['add-media']}
            aria-hidden={index > 0} // screen readers need only one of the empty tiles
            tabIndex={index === 0 ? 0 : -1}
            onPress={addMedia}
            style={({ pressed }) => [galleryTileStyles.tile, pressed && galleryTileStyles.pressed]}
          >
            {media && <Image source={images.plusIconSquare} style={styles.plus} />}
          </PressableInScrollView>
        ))}
      </View>
    </View>
  )
}

const Lights = () => (
  <>
    <Image source={images.lights5} style={[styles.lights, styles.upperLights]} />
    <Image source={images.lights6} style={[styles.lights, styles.lowerLights]} />
  </>
)

const styles = StyleSheet.create({
  gallery: { gap: 16 },
  button: { marginHorizontal: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  plus: { height: 40, tintColor: colors.onColor, width: 40 },
  lights: { height: 34, pointerEvents: 'none', position: 'absolute', width: 64 },
  upperLights: { left: -6, top: -10 },
  lowerLights: { bottom: -10, right: -6 },
})
