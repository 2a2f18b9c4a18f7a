import { LocalErrorBoundary } from '@/components/error-boundary/local-error-boundary'
import { type LongListProps, LongList as PlainList } from '@/platform/lists/long-list'

/** A list of any length, such as everybody to talk to. A row that can't be drawn leaves the others alone. */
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

/** Within the guard, also what is read of the item for its row. */
const Row = <Item,>({ item, renderItem }: { item: Item } & Pick<LongListProps<Item>, 'renderItem'>) =>
  renderItem({ item })
