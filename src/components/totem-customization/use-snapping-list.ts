import { useCallback, useEffect } from 'react'
import type Animated from 'react-native-reanimated'
import { useAnimatedRef, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { onScrollEnd } from '@/platform/lists/scroll-end'

interface SnappingList {
  /** How far the list can be scrolled over the totem, in points. */
  limit: number
  isSnapping?: boolean
  /** Called when the list is scrolled. Has to be a worklet, because it runs on the UI thread. */
  onScroll: (y: number) => void
}

/**
 * Returns a handler and a ref for a list that the user can scroll over the totem. If `isSnapping` is true, the list
 * doesn't stop halfway.
 */
export const useSnappingList = ({ limit, isSnapping = true, onScroll: follow }: SnappingList) => {
  const scrollRef = useAnimatedRef<Animated.ScrollView>()
  const wasDragged = useSharedValue(false)
  const glideTo = useCallback((y: number) => scrollRef.current?.scrollTo({ y, animated: true }), [scrollRef])

  const snap = (y: number, end: number) => {
    'worklet'
    // Allows a difference of 1 point, because phones round the scroll position.
    if (!isSnapping || y <= 0 || y > limit - 1) return false
    // Scrolls to `end` after a short delay, because an iPhone would otherwise continue its own scrolling.
    scheduleOnRN(glideTo, end)
    return true
  }
  const nearest = (y: number) => {
    'worklet'
    return y > limit / 2 ? limit : 0
  }
  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset: { y } }) => follow(y),
    onEndDrag: ({ contentOffset: { y } }) => {
      wasDragged.value = snap(y, nearest(y))
    },
    onMomentumEnd: ({ contentOffset: { y } }) => {
      if (!wasDragged.value) snap(y, 0)
      wasDragged.value = false
    },
  })
  useEffect(() => onScrollEnd(scrollRef.current, (y) => snap(y, nearest(y))))

  return { scrollRef, onScroll }
}
