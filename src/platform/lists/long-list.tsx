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

/** Rows are drawn again when their item or `extraData` is another one. */
export interface LongListProps<Item> extends Pick<FlashListProps<Item>, Shared> {
  data: readonly Item[]
  extraData?: unknown
  keyExtractor: (item: Item) => string
  renderItem: (row: { item: Item }) => React.ReactElement
  /** How much of the list's length each row takes, so that browsers and sideways lists needn't measure them. */
  rowSize: number
  /** Rows that a browser draws beyond those in sight while nothing moves, if they are light. Else it is a few. */
  rowsAhead?: number
  /** Hand in the same function each time. */
  onViewableItemsChanged?: (seen: { viewableItems: { index?: number | null }[] }) => void
}

export const LongList = <Item,>({ rowSize, rowsAhead: _, ...props }: LongListProps<Item>) =>
  props.horizontal ? <ListAcross {...props} rowSize={rowSize} /> : <ListDown {...props} />

type ListProps<Item> = Omit<LongListProps<Item>, 'rowSize' | 'rowsAhead'>

/** Whoever sees what is above the rows sees what comes in there, too. Further down one's place stays. */
const ListDown = <Item,>(props: ListProps<Item>) => {
  const list = useRef<FlashListRef<Item>>(null)
  const [isFurtherDown, setIsFurtherDown] = useState(false)

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isNow = nativeEvent.contentOffset.y > (list.current?.getFirstItemOffset() ?? 0)
    if (isNow === isFurtherDown) return
    list.current?.prepareForLayoutAnimationRender() // else it moves by what has come in since it last kept a place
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

/** A plain one: a `FlashList` waits for another in its header, for ever if that one goes before it is laid out. */
const ListAcross = <Item,>({ rowSize, ...props }: StripProps<Item>) => {
  const list = useRef<FlatList<Item>>(null)
  const seen = useRef({ from: 0, length: 0 })

  return (
    <FlatList
      {...props}
      ref={list}
      horizontal
      // Else it ends with the rows that are drawn, and a roll as well.
      getItemLayout={(_, index) => ({ index, length: rowSize, offset: index * rowSize })}
      windowSize={5} // in lengths of the list: each row may load a photo
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        seen.current = { from: contentOffset.x, length: layoutMeasurement.width }
      }}
      onContentSizeChange={(width) => {
        const last = Math.max(0, width - seen.current.length)
        // Android leaves a list that gets shorter where nothing is any more.
        if (seen.current.from > last) list.current?.scrollToOffset({ offset: last, animated: false })
      }}
    />
  )
}
