import { type ReactNode, useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { useIsScreenFocused } from '@/hooks'
import type { UserMediaFile } from '@/models/people/user-details'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { deviceWidth } from '@/resources/theme'
import { GalleryItem } from './gallery-item'
import { getGallerySizes } from './gallery-sizes'
import { getCarouselDistance, useCarousel } from './use-carousel'

interface GalleryProps {
  attendeeId: string
  /** The person's photos and videos. Undefined until they are fetched. */
  media?: UserMediaFile[]
  small?: boolean
  /** Whether the gallery is visible. If not, the videos are paused. */
  isShown?: boolean
}

const noMedia: UserMediaFile[] = []

/** A person's photos and videos in a row. If there are enough of them, the row is endless. */
export const Gallery = ({ attendeeId, media = noMedia, small = false, isShown = true }: GalleryProps) => {
  const { height, pageWidth } = getGallerySizes(small)
  const fewest = small ? 4 : 3
  const isMoving = media.length >= fewest
  // With exactly `fewest` items, an endless row would have a gap. To fill the gap, the row contains each item twice.
  const tiles = useMemo(() => (media.length === fewest ? [...media, ...media] : media), [media, fewest])
  const isInSight = useIsScreenFocused() && isShown
  const { pan, offset, distanceOf, moveTo } = useCarousel({ count: tiles.length, pageWidth, isMoving })
  const inSight = Math.ceil(deviceWidth / pageWidth / 2)

  const viewMedia = (medium: UserMediaFile) =>
    Navigator.navigate(RootRoutes.ViewMedia, { userMedia: media, media: medium, userId: attendeeId })

  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={[styles.strip, { height: media === noMedia || media.length > 0 ? height : 0 }]}>
        {tiles.map((medium, index) => (
          <Page
            // biome-ignore lint/suspicious/noArrayIndexKey: the same photo or video may be in the row twice
            key={`${medium.basename} ${index}`}
            {...{ index, offset, isMoving, pageWidth }}
            count={tiles.length}
          >
            <GalleryItem
              attendeeId={attendeeId}
              media={medium}
              small={small}
              isPlaying={isInSight && (!isMoving || distanceOf(index) <= inSight)}
              isCopy={index >= media.length}
              onMediaPress={viewMedia}
              onKeyboardFocus={() => moveTo(index)}
            />
          </Page>
        ))}
      </Animated.View>
    </GestureDetector>
  )
}

interface PageProps {
  index: number
  count: number
  pageWidth: number
  isMoving: boolean
  /** The scroll position of the row, in pages. At 0, the first page is in the middle. */
  offset: SharedValue<number>
  children: ReactNode
}

const Page = ({ index, count, pageWidth, isMoving, offset, children }: PageProps) => {
  const moving = useAnimatedStyle(() => {
    const place = isMoving ? getCarouselDistance(offset.value, index, count) : index - (count - 1) / 2
    return { transform: [{ translateX: place * pageWidth }] }
  })
  return <Animated.View style={[styles.page, { width: pageWidth }, moving]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  strip: { alignItems: 'center', userSelect: 'none', width: '100%' },
  page: { alignItems: 'center', position: 'absolute' },
})
