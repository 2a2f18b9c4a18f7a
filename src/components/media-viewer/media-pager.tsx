import { useHeaderHeight } from '@react-navigation/elements'
import { LinearGradient } from 'expo-linear-gradient'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { Text } from '@/components/text/text'
import { useIsScreenFocused } from '@/hooks'
import type { UserMediaFile } from '@/models/people/user-details'
import { useDelayPopupsWhile } from '@/navigation/popups/use-delay-popups-while'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { horizontalPageStyle, horizontalPagingProps, usePagedScrolling } from '@/platform/lists/paging'
import { brandFontFamilyBold, colors, deviceWidth, palette, styleVariables, topInset } from '@/resources/theme'
import { PhotoMediaView } from './photo-media'
import { VideoMediaView } from './video-media'

/** In ms. When the video is paused, the buttons come back after this delay. */
const PAUSE = 700
const OUT_OF_SIGHT = 120

/** Animates the buttons at the lower edge. They slide out of the screen while a video plays. */
const useSlidingButtons = () => {
  const offset = useSharedValue(0)
  const slide = { duration: 200 }
  return {
    sliding: useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] })),
    slideBack: () => offset.set(withTiming(0, slide)),
    followPlayback: (isPaused: boolean) =>
      offset.set(isPaused ? withDelay(PAUSE, withTiming(0, slide)) : withTiming(OUT_OF_SIGHT, slide)),
  }
}

const pageOf = (media: readonly UserMediaFile[], basename: string) =>
  media.findIndex((medium) => medium.basename === basename)

/** Returns the index of the current page. If `media` changes, the page with the same photo or video stays current. */
const useFrontPage = (media: readonly UserMediaFile[], first: string) => {
  const [front, setFront] = useState(() => ({ basename: first, page: pageOf(media, first) }))
  const found = pageOf(media, front.basename)
  const page = found < 0 ? Math.max(0, Math.min(front.page, media.length - 1)) : found
  return { page, turnTo: (next: number) => setFront({ basename: media[next]?.basename ?? '', page: next }) }
}

interface MediaPagerProps<Medium extends UserMediaFile> {
  userId: string
  media: readonly Medium[]
  /** The basename of the photo or video that is shown first. */
  first: string
  /** Renders the buttons for the current photo or video, at the lower edge. */
  renderButtons: (medium: Medium) => ReactNode
}

/** The photos and videos of a profile, one at a time in full screen. */
export const MediaPager = <Medium extends UserMediaFile>(props: MediaPagerProps<Medium>) => {
  const { userId, media, first, renderButtons } = props
  const { page: currentPage, turnTo } = useFrontPage(media, first)
  const { sliding, slideBack, followPlayback } = useSlidingButtons()
  const list = useRef<ScrollViewInstance>(null)
  const isFocused = useIsScreenFocused()
  const besideBackButton = { lineHeight: useHeaderHeight() - topInset }
  useEscapeKey(useCloseScreen())
  useDelayPopupsWhile(isFocused)
  const front = media[currentPage]
  usePagedScrolling(list, { isHorizontal: true, isActive: isFocused, onlyPages: true })

  const showCurrentPage = () => list.current?.scrollTo({ x: currentPage * deviceWidth, animated: false })
  // biome-ignore lint/correctness/useExhaustiveDependencies: has to run only when `media` changes, not after a swipe
  useEffect(showCurrentPage, [media])

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = Math.round(nativeEvent.contentOffset.x / deviceWidth)
    if (page === currentPage) return
    turnTo(page)
    slideBack()
  }

  return (
    <View style={styles.screen}>
      <ScrollView
        {...horizontalPagingProps}
        ref={list}
        horizontal
        bounces={false}
        onLayout={showCurrentPage}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {media.map(({ basename, mediatype }, page) => (
          <View key={basename} style={[styles.page, horizontalPageStyle]}>
            {mediatype?.startsWith('image') ? (
              Math.abs(page - currentPage) <= 1 && <PhotoMediaView userId={userId} basename={basename} />
            ) : (
              <VideoMediaView
                userId={userId}
                basename={basename}
                startLoading={isFocused && page === currentPage}
                onPlaybackChange={page === currentPage ? followPlayback : undefined}
              />
            )}
          </View>
        ))}
      </ScrollView>
      <LinearGradient colors={styleVariables.$topGradientColors} style={styles.shade} />
      <Text style={[styles.position, besideBackButton]}>{`${currentPage + 1} / ${media.length}`}</Text>
      {front && <Animated.View style={[styles.buttons, sliding]}>{renderButtons(front)}</Animated.View>}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.black, flex: 1, overflow: 'hidden' },
  page: { width: deviceWidth },
  /** Darkens the upper edge, so that the texts there are readable on any photo. */
  shade: {
    height: topInset + 90,
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: 0,
  },
  position: {
    alignSelf: 'center',
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: 18,
    pointerEvents: 'none',
    position: 'absolute',
    top: topInset,
  },
  buttons: { bottom: 0, left: 0, pointerEvents: 'box-none', position: 'absolute', right: 0 },
})
