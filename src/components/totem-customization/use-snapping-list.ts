import { useCallback, useEffect } from 'react'
import type Animated from 'react-native-reanimated'
import { useAnimatedRef, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { onScrollEnd } from '@/platform/lists/scroll-end'

interface SnappingList {
  /** How far the list rises over the totem. */
  limit: number
  isSnapping?: boolean
  /** Runs on the rendering thread. */
  onScroll: (y: number) => void
}

/** A list that lies either below the totem or over it, and never rests between. */
export const useSnappingList = ({ limit, isSnapping = true, onScroll: follow }: SnappingList) => {
  const scrollRef = useAnimatedRef<Animated.ScrollView>()
  const wasDragged = useSharedValue(false)
  const glideTo = useCallback((y: number) => scrollRef.current?.scrollTo({ y, animated: true }), [scrollRef])

  const snap = (y: number, end: number) => {
    'worklet'
    if (!isSnapping || y <= 0 || y > limit - 1) return false // phones round where a list stands
    scheduleOnRN(glideTo, end) // an iPhone that still ends the drag would roll on instead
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
