import type { RefObject } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'

/** How far a sideways list is scrolled. When it gets shorter it comes along: Android would leave it behind its end. */
export const useHorizontalScrollPosition = (list: RefObject<ScrollViewInstance | null>) => {
  const scrollX = useSharedValue(0)
  const length = useSharedValue(0)
  const onScroll = useAnimatedScrollHandler(({ contentOffset, layoutMeasurement }) => {
    scrollX.value = contentOffset.x
    length.value = layoutMeasurement.width
  })
  const onContentSizeChange = (width: number) => {
    const end = Math.max(0, width - length.value)
    if (scrollX.value > end) list.current?.scrollTo({ x: end, animated: false })
  }

  return { scrollX, onScroll, onContentSizeChange }
}
