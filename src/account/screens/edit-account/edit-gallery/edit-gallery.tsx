import { useMemo, useRef } from 'react'
import { Image, Pressable, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useUploadErrorAlert } from '@/components/add-media/upload-error'
import { useAddMedia } from '@/components/add-media/use-add-media'
import { BaseButton } from '@/components/base-button/base-button'
import { HintsPagination } from '@/components/hints-pagination/hints-pagination'
import { context } from '@/context'
import { useCurrentUser, useIsScreenFocused, useStream } from '@/hooks'
import { AccountRoutes } from '@/navigation/routes'
import { useHorizontalScrollPosition } from '@/platform/lists/horizontal-scroll-position'
import {
  horizontalPageStyle,
  horizontalPagingProps,
  usePagedScrolling,
  useScrollToCurrentPage,
} from '@/platform/lists/paging'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { deviceWidth, palette } from '@/resources/theme'
import { cardHeight, cardMargin, cardWidth, horizontalMargin } from './card-sizes'
import { GalleryItem } from './gallery-item'
import { splitIntoGalleryPages } from './gallery-pages'

/** The user's photos and videos, on pages that scroll horizontally. Empty tiles let the user add more. */
export const EditGallery = () => {
  const { user, uploadProgress } = useCurrentUser()
  const { handleAddMedia } = useAddMedia()
  const addMedia = () => handleAddMedia(AccountRoutes.EditAccount)
  useUploadErrorAlert()

  const media = useStream(context.currentUser.selectors.media$)
  const pages = useMemo(() => splitIntoGalleryPages(media ?? []), [media])
  const list = useRef<ScrollViewInstance>(null)
  const isFocused = useIsScreenFocused()
  usePagedScrolling(list, { isHorizontal: true, isActive: isFocused })
  const { scrollX, ...following } = useHorizontalScrollPosition(list)
  useScrollToCurrentPage(list, isFocused, () => ({ x: Math.round(scrollX.value / deviceWidth) * deviceWidth }))

  return (
    <View>
      <Animated.ScrollView
        {...horizontalPagingProps}
        ref={list as never}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        {...following}
      >
        {pages.map((places, page) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: pages are only identified by their position
          <View key={page} style={[styles.page, horizontalPageStyle]}>
            {places.map((medium, place) =>
              medium ? (
                <GalleryItem
                  key={medium.basename || medium._filename}
                  media={medium}
                  userId={user.id}
                  isMain={medium.basename !== '' && medium.basename === user.thumbnail}
                  progress={uploadProgress[medium._filename ?? '']}
                />
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: the empty tiles are all the same
                <FreePlace key={place} isKnown={media !== undefined} onPress={addMedia} />
              ),
            )}
          </View>
        ))}
      </Animated.ScrollView>
      {pages.length > 1 && (
        <View style={styles.dots}>
          <HintsPagination total={pages.length} scrollX={scrollX} itemStyles={styles.dot} />
        </View>
      )}
      <BaseButton title={strings['add-content-plus']} onPress={addMedia} style={styles.button} />
    </View>
  )
}

/**
 * An empty tile for adding a photo or video. It is hidden from keyboards and screen readers, because they can use the
 * button below.
 */
const FreePlace = ({ isKnown, onPress }: { isKnown: boolean; onPress: () => void }) => (
  <Pressable
    aria-hidden
    tabIndex={-1}
    onPress={onPress}
    style={({ pressed }) => [styles.free, pressed && styles.pressed]}
  >
    {isKnown && <Image source={images.mediaAdd} resizeMode="contain" style={styles.plus} />}
  </Pressable>
)

const styles = StyleSheet.create({
  page: {
    alignContent: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    height: 2 * (cardHeight + cardMargin),
    justifyContent: 'space-between',
    paddingHorizontal: horizontalMargin,
    rowGap: cardMargin,
    width: deviceWidth,
  },
  free: {
    alignItems: 'center',
    backgroundColor: palette.paperWhite,
    borderRadius: 10,
    height: cardHeight,
    justifyContent: 'center',
    width: cardWidth,
  },
  pressed: { opacity: 0.6 },
  plus: { height: 36, width: 36 },
  dots: { height: 28, justifyContent: 'center' },
  dot: { backgroundColor: palette.electricViolet },
  button: {
    alignSelf: 'center',
    backgroundColor: palette.electricViolet,
    borderRadius: 28,
    height: 56,
    marginTop: 8,
    width: deviceWidth - 2 * 20,
  },
})
