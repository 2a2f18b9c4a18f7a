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
  /** Its place is kept until they are known. */
  media?: UserMediaFile[]
  small?: boolean
  /** While it is out of sight its videos rest. */
  isShown?: boolean
}

const noMedia: UserMediaFile[] = []

/** Somebody's photos and videos in a strip, which goes round as soon as they don't fit beside each other. */
export const Gallery = ({ attendeeId, media = noMedia, small = false, isShown = true }: GalleryProps) => {
  const { height, pageWidth } = getGallerySizes(small)
  const fewest = small ? 4 : 3
  const isMoving = media.length >= fewest
  // So few would leave a gap at the edge while they move.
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
            // biome-ignore lint/suspicious/noArrayIndexKey: a medium may stand there twice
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
  /** The page in the middle. */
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
