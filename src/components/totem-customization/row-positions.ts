/**
 * A row with more than `MOST_IN_LINE` items is endless. The user can swipe a row with more than `MOST_IN_SIGHT` items.
 */
const MOST_IN_LINE = 3
const MOST_IN_SIGHT = 5
/** How many items are rendered on each side of the middle. */
export const ITEMS_BESIDE_MIDDLE = 3

export const isRowSwipeable = (count: number) => count > MOST_IN_SIGHT

/** Returns the index of the item in the middle, if the totem wears no item of this category. */
export const getInitialOutfitIndex = (count: number) => (count <= MOST_IN_LINE ? Math.floor(count / 2) : 0)

/**
 * Returns the distance from the middle to the left end of an endless row. Items are invisible at the ends. With four
 * items, the end is moved by half an item, so that no item stops there.
 */
const endOf = (count: number) => {
  'worklet'
  return count === 4 ? -1.5 : -count / 2
}

/** Returns the distance of an item from the middle of the row, in items. Negative on the left side. */
export const getItemPosition = (offset: number, index: number, count: number) => {
  'worklet'
  const way = index - offset
  if (count <= MOST_IN_LINE) return way
  return way - count * Math.floor((way - endOf(count)) / count)
}

/**
 * Returns the opacity of an item. At the ends of an endless row, items are invisible, because they jump to the other
 * end.
 */
export const getItemOpacity = (place: number, count: number) => {
  'worklet'
  if (count <= MOST_IN_LINE) return 1
  const fromEnd = place - endOf(count)
  return Math.min(1, 4 * fromEnd, 4 * (count - fromEnd))
}
