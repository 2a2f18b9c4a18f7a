import { type RefObject, useLayoutEffect, useRef } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'

/**
 * How far a sideways list is scrolled, which can be as far as `end`. When that comes nearer, the list comes along:
 * Android would leave it behind its end.
 */
export const useScrollX = (list: RefObject<ScrollViewInstance | null>, end: number) => {
  const scrollX = useSharedValue(0)
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollX.value = contentOffset.x
  })

  const endBefore = useRef(end)
  useLayoutEffect(() => {
    if (end < endBefore.current && scrollX.value > end) list.current?.scrollTo({ x: end, animated: false })
    endBefore.current = end
  }, [list, end, scrollX])

  return { scrollX, onScroll }
}
