import { useIsFocused } from '@react-navigation/native'
import { memo, type RefObject, useLayoutEffect, useMemo, useRef } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
} from 'react-native'
import type { MediaType } from '@/core/enums'
import type { UserDetails, UserMediaFile } from '@/models/people/user-details'
import {
  horizontalPageStyle,
  horizontalPagingProps,
  usePagedScrolling,
  useScrollToCurrentPage,
} from '@/platform/lists/paging'
import { PlainView } from '@/platform/views/plain-views'
import { deviceWidth } from '@/resources/theme'
import { CARD_HEIGHT } from '../card-layout'
import { useIsCardVisible } from '../feed/is-card-visible'
import { useStatePerPerson } from '../feed/use-state-per-person'
import { CardGradient } from './card-gradient'
import { logScreen } from './log-screen'
import { Pagination } from './pagination'
import { PhotoGalleryItem } from './photo-gallery-item'
import { getMediaType, sortedUserMedia } from './sorted-user-media'
import { VideoGalleryItem } from './video-gallery-item'

interface GalleryItemProps {
  media: UserMediaFile
  userId: string
  /** The distance from the visible page, in pages. 0 is the visible page. */
  distance: number
}

/**
 * A photo or video in the gallery of a card. On the visible card, the pages beside the visible page are also rendered,
 * so that they are loaded before a swipe.
 */
const GalleryItem = memo(({ media: { basename, mediatype }, userId, distance }: GalleryItemProps) => {
  const isCardVisible = useIsCardVisible()
  if (distance > (isCardVisible ? 1 : 0)) return null

  return mediatype?.startsWith('video') ? (
    <VideoGalleryItem key={basename} userId={userId} basename={basename} focused={isCardVisible && distance === 0} />
  ) : (
    <PhotoGalleryItem userId={userId} basename={basename} />
  )
})

/**
 * In browsers, turns the gallery's pages with the arrow keys and the mouse. On phones, prevents a stop between two
 * pages. It is a separate component, so that its changes don't render the gallery again.
 */
const PageTurner = ({ list, page }: { list: RefObject<ScrollViewInstance | null>; page: RefObject<number> }) => {
  usePagedScrolling(list, { isHorizontal: true, isActive: useIsCardVisible(), onlyPages: true })
  useScrollToCurrentPage(list, useIsFocused(), () => ({ x: page.current * deviceWidth }))
  return null
}

interface GalleryProps {
  user: UserDetails
  setDisplayedMediaType: (mediaType: MediaType) => void
}

export const Gallery = ({ user, setDisplayedMediaType }: GalleryProps) => {
  const pages = useMemo(() => sortedUserMedia(user.media), [user.media])
  const [currentIndex, setCurrentIndex] = useStatePerPerson(user.id, 0)
  const shown = useRef(0)
  const list = useRef<ScrollViewInstance>(null)

  // biome-ignore lint/correctness/useExhaustiveDependencies: shows the first page when the card gets another person
  useLayoutEffect(() => {
    if (shown.current === 0) return
    shown.current = 0
    list.current?.scrollTo({ x: 0, animated: false })
  }, [user.id])

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.round(nativeEvent.contentOffset.x / deviceWidth)
    if (index === shown.current) return
    shown.current = index // stored in a ref, because the next scroll event may arrive before the next render
    setCurrentIndex(index)
    logScreen(user.id, pages[index])
    setDisplayedMediaType(getMediaType(pages[index]))
  }

  if (pages.length === 0) return null
  return (
    <>
      <ScrollView
        {...horizontalPagingProps}
        ref={list}
        horizontal
        tabIndex={-1} // prevents the focus on the gallery, because the arrow keys work without it
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {pages.map((media, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: React reuses the views for the next person's photos
          <PlainView key={index} style={[styles.page, horizontalPageStyle]}>
            <GalleryItem media={media} userId={user.id} distance={Math.abs(index - currentIndex)} />
          </PlainView>
        ))}
      </ScrollView>
      <PageTurner list={list} page={shown} />
      <CardGradient />
      <Pagination index={currentIndex} total={pages.length} />
    </>
  )
}

const styles = StyleSheet.create({
  page: { height: CARD_HEIGHT, width: deviceWidth },
})
