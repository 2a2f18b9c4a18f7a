import type { RefObject } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'

/**
 * Returns the scroll position of a horizontal list, and two event handlers for the list. If the list gets shorter, the
 * handlers scroll to its new end, because Android doesn't.
 */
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
