import { FlashList, type FlashListProps } from '@shopify/flash-list'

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
  /** How much of the list's length each row takes, so that a browser needn't measure them. */
  rowSize: number
  /** Rows that a browser draws beyond those in sight while nothing moves, if they are light. Else it is a few. */
  rowsAhead?: number
  onViewableItemsChanged?: (seen: { viewableItems: { index: number | null }[] }) => void
}

export const LongList = <Item,>({ rowSize: _, rowsAhead: __, ...props }: LongListProps<Item>) => (
  <FlashList {...props} maintainVisibleContentPosition={followsAtTop} />
)

/** Who looks at the beginning sees what comes in there. Further down one's place stays. */
const followsAtTop = { autoscrollToTopThreshold: 1 }
