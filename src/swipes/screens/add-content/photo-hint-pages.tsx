import { useRef } from 'react'
import { type ScrollViewInstance, StyleSheet } from 'react-native'
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import { HintsPagination } from '@/components/hints-pagination/hints-pagination'
import { useIsScreenFocused } from '@/hooks'
import { usePagedScrolling } from '@/platform/lists/paging'
import { HintItem } from './hint-item'
import { photoHints } from './photo-hints'

/** The hints side by side, one per page. Dots below them show the current page. */
export const PhotoHintPages = () => {
  const list = useRef<ScrollViewInstance>(null)
  usePagedScrolling(list, { isHorizontal: true, isActive: useIsScreenFocused() })
  const scrollX = useSharedValue(0)
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollX.value = contentOffset.x
  })

  return (
    <>
      <Animated.ScrollView
        ref={list}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={styles.pages}
      >
        {photoHints.map((hint) => (
          <HintItem key={hint.hintTitle} {...hint} />
        ))}
      </Animated.ScrollView>
      <HintsPagination total={photoHints.length} scrollX={scrollX} />
    </>
  )
}

const styles = StyleSheet.create({ pages: { flexGrow: 0, marginBottom: 16 } })
