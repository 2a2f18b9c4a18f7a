import { LinearGradient } from 'expo-linear-gradient'
import { useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated'
import { PhotoMediaView } from '@/components/media-viewer/photo-media'
import { VideoMediaView } from '@/components/media-viewer/video-media'
import { Text } from '@/components/text/text'
import { useCurrentUserId, useIsInFront, useUser } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { pageStop, pagesAcross, usePageTurner } from '@/platform/paging'
import { brandFontFamilyBold, colors, deviceWidth, palette, styleVariables, topInset } from '@/resources/theme'
import { ProfileActionButtons } from '@/user/components/profile-action-buttons'

/** How long the buttons stay away after a pause. */
const PAUSE = 700
const OUT_OF_SIGHT = 120

/** Makes way for a video as long as it plays. */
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

/** Somebody's photos and videos, one at a time over the whole screen. */
export const ViewMediaScreen = () => {
  const { userMedia = [], media, userId } = useParams<'ViewMedia'>()
  const isMine = userId === useCurrentUserId()
  const { user } = useUser(userId, { skipFetch: isMine })
  const [firstPage] = useState(() =>
    Math.max(
      0,
      userMedia.findIndex(({ basename }) => basename === media.basename),
    ),
  )
  const [currentPage, setCurrentPage] = useState(firstPage)
  const { sliding, slideBack, followPlayback } = useSlidingButtons()
  const list = useRef<ScrollViewInstance>(null)
  const isInFront = useIsInFront()
  usePageTurner(list, { isHorizontal: true, isActive: isInFront })

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = Math.round(nativeEvent.contentOffset.x / deviceWidth)
    if (page === currentPage) return
    setCurrentPage(page)
    slideBack()
  }

  return (
    <View style={styles.screen}>
      <ScrollView
        {...pagesAcross}
        ref={list}
        horizontal
        bounces={false}
        onLayout={() => list.current?.scrollTo({ x: currentPage * deviceWidth, animated: false })}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {userMedia.map(({ basename, mediatype }, page) => (
          <View key={basename} style={[styles.page, pageStop]}>
            {mediatype?.startsWith('image') ? (
              Math.abs(page - currentPage) <= 1 && <PhotoMediaView userId={userId} basename={basename} />
            ) : (
              <VideoMediaView
                userId={userId}
                basename={basename}
                startLoading={isInFront && page === currentPage}
                onPlaybackChange={page === currentPage ? followPlayback : undefined}
              />
            )}
          </View>
        ))}
      </ScrollView>
      <LinearGradient colors={styleVariables.$topGradientColors} style={styles.shade} />
      <Text style={styles.position}>{`${currentPage + 1} / ${userMedia.length}`}</Text>
      {!isMine && (
        <Animated.View style={[styles.buttons, sliding]}>
          <ProfileActionButtons attendee={{ ...user, id: userId }} />
        </Animated.View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.black, flex: 1, overflow: 'hidden' },
  page: { width: deviceWidth },
  /** The texts can be read on any photo. */
  shade: {
    height: topInset + 90,
    left: 0,
    opacity: 0.6,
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
    top: topInset + 12,
  },
  buttons: { bottom: 0, left: 0, pointerEvents: 'box-none', position: 'absolute', right: 0 },
})
