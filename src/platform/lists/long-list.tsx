import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list'
import { useRef, useState } from 'react'
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'

type Shared =
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'ListHeaderComponent'
  | 'ListHeaderComponentStyle'
  | 'bounces'
  | 'contentContainerStyle'
  | 'getItemType'
  | 'horizontal'
  | 'keyboardShouldPersistTaps'
  | 'numColumns'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'onRefresh'
  | 'refreshing'
  | 'scrollEnabled'
  | 'showsHorizontalScrollIndicator'
  | 'showsVerticalScrollIndicator'

/** The properties of a list with many rows. A row is rendered again when its item or `extraData` changes. */
export interface LongListProps<Item> extends Pick<FlashListProps<Item>, Shared> {
  data: readonly Item[]
  extraData?: unknown
  keyExtractor: (item: Item) => string
  renderItem: (row: { item: Item }) => React.ReactElement
  /** The height of a row, or its width in a horizontal list. On phones, vertical lists measure their rows instead. */
  rowSize: number
  /**
   * How many rows browsers render at least before and after the visible rows, when the list doesn't scroll. Set this
   * number if the rows render fast.
   */
  rowsAhead?: number
  /**
   * Called with the visible items. In browsers, these are only the first and the last one. Pass the same function in
   * each render.
   */
  onViewableItemsChanged?: (seen: { viewableItems: { index?: number | null }[] }) => void
}

export const LongList = <Item,>({ rowSize, rowsAhead: _, ...props }: LongListProps<Item>) =>
  props.horizontal ? <ListAcross {...props} rowSize={rowSize} /> : <ListDown {...props} />

type ListProps<Item> = Omit<LongListProps<Item>, 'rowSize' | 'rowsAhead'>

/** A vertical list. If the user has scrolled down, the visible rows stay in place when rows are added above them. */
const ListDown = <Item,>(props: ListProps<Item>) => {
  const list = useRef<FlashListRef<Item>>(null)
  const [isFurtherDown, setIsFurtherDown] = useState(false)

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isNow = nativeEvent.contentOffset.y > (list.current?.getFirstItemOffset() ?? 0)
    if (isNow === isFurtherDown) return
    // If rows were added while the list was at its top, it would now jump by their height. This call prevents the jump.
    list.current?.prepareForLayoutAnimationRender()
    setIsFurtherDown(isNow)
  }

  return (
    <FlashList {...props} ref={list} onScroll={follow} maintainVisibleContentPosition={{ disabled: !isFurtherDown }} />
  )
}

type StripProps<Item> = Pick<
  LongListProps<Item>,
  | 'contentContainerStyle'
  | 'data'
  | 'extraData'
  | 'keyExtractor'
  | 'onViewableItemsChanged'
  | 'renderItem'
  | 'rowSize'
  | 'showsHorizontalScrollIndicator'
>

/**
 * A horizontal list. It uses `FlatList`, because a `FlashList` in the header of another `FlashList` could block the
 * outer list.
 */
const ListAcross = <Item,>({ rowSize, ...props }: StripProps<Item>) => {
  const list = useRef<FlatList<Item>>(null)
  const seen = useRef({ from: 0, length: 0 })

  return (
    <FlatList
      {...props}
      ref={list}
      horizontal
      // Without `getItemLayout`, scrolling would stop at the last rendered row.
      getItemLayout={(_, index) => ({ index, length: rowSize, offset: index * rowSize })}
      windowSize={5} // keeps few rows rendered, because each row may load a photo
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        seen.current = { from: contentOffset.x, length: layoutMeasurement.width }
      }}
      onContentSizeChange={(width) => {
        const last = Math.max(0, width - seen.current.length)
        // If the list has got shorter, this scrolls back to its new end, because Android doesn't.
        if (seen.current.from > last) list.current?.scrollToOffset({ offset: last, animated: false })
      }}
    />
  )
}
