import { useMemo, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native'
import type { MediaType } from '@/core/enums'
import type { UserDetails, UserMedium } from '@/models/people/user-details'
import { pageStop, pagesAcross, usePageTurner } from '@/platform/paging'
import { deviceWidth } from '@/resources/theme'
import { CARD_HEIGHT } from '../card-layout'
import { useIsInFront } from '../feed/is-in-front'
import { CardShade } from './card-shade'
import { logScreen } from './log-screen'
import { Pagination } from './pagination'
import { PhotoGalleryItem } from './photo-gallery-item'
import { mediaTypeOf, sortedUserMedia } from './sorted-user-media'
import { VideoGalleryItem } from './video-gallery-item'

interface GalleryItemProps {
  media: UserMedium
  userId: string
  focused: boolean
}

const GalleryItem = ({ media: { basename, mediatype }, userId, focused }: GalleryItemProps) =>
  mediatype?.startsWith('video') ? (
    <VideoGalleryItem userId={userId} basename={basename} focused={focused} />
  ) : (
    <PhotoGalleryItem userId={userId} basename={basename} />
  )

interface GalleryProps {
  user: UserDetails
  setDisplayedMediaType: (mediaType: MediaType) => void
}

/** A person's photos and videos, side by side. */
export const Gallery = ({ user, setDisplayedMediaType }: GalleryProps) => {
  const pages = useMemo(() => sortedUserMedia(user.media), [user.media])
  const isInFront = useIsInFront()
  const [currentIndex, setCurrentIndex] = useState(0)
  const shown = useRef(0)
  const list = useRef<ScrollViewInstance>(null)
  usePageTurner(list, { isHorizontal: true, isActive: isInFront, onlyPages: true })

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.round(nativeEvent.contentOffset.x / deviceWidth)
    if (index === shown.current) return
    shown.current = index // the next event may come before the next drawing
    setCurrentIndex(index)
    logScreen(user.id, pages[index])
    setDisplayedMediaType(mediaTypeOf(pages[index]))
  }
  /** Neighbours are there before they are looked at, but not those of cards further on. */
  const isNear = (index: number) => index === currentIndex || (isInFront && Math.abs(index - currentIndex) === 1)

  if (pages.length === 0) return null
  return (
    <>
      <ScrollView
        {...pagesAcross}
        ref={list}
        horizontal
        tabIndex={-1} // the arrow keys turn it anyway
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {pages.map((media, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same file may stand twice
          <View key={`${media.basename}${index}`} style={[styles.page, pageStop]}>
            {isNear(index) && (
              <GalleryItem media={media} userId={user.id} focused={isInFront && index === currentIndex} />
            )}
          </View>
        ))}
      </ScrollView>
      <CardShade />
      <Pagination index={currentIndex} total={pages.length} />
    </>
  )
}

const styles = StyleSheet.create({
  page: { height: CARD_HEIGHT, width: deviceWidth },
})
