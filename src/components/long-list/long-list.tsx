import { LocalErrorBoundary } from '@/components/error-boundary/local-error-boundary'
import { type LongListProps, LongList as PlainList } from '@/platform/lists/long-list'

/** A list of any length, such as all chats. A row that fails to render doesn't affect the others. */
export const LongList = <Item,>({ renderItem, ...props }: LongListProps<Item>) => (
  <PlainList
    {...props}
    renderItem={({ item }) => (
      <LocalErrorBoundary
        subject={props.keyExtractor(item)}
        style={props.horizontal ? { width: props.rowSize } : { minHeight: props.rowSize }}
      >
        <Row item={item} renderItem={renderItem} />
      </LocalErrorBoundary>
    )}
  />
)

/** This is a separate component, so that `LocalErrorBoundary` also catches errors in `renderItem`. */
const Row = <Item,>({ item, renderItem }: { item: Item } & Pick<LongListProps<Item>, 'renderItem'>) =>
  renderItem({ item })
