/** More items than this go round, and more than that can be swiped: fewer are all in sight. */
const MOST_IN_LINE = 3
const MOST_IN_SIGHT = 5
/** How many are drawn at each side of the middle. */
export const ITEMS_BESIDE_MIDDLE = 3

export const isRowSwipeable = (count: number) => count > MOST_IN_SIGHT

/** The item in the middle at first, while none is worn. */
export const getInitialOutfitIndex = (count: number) => (count <= MOST_IN_LINE ? Math.floor(count / 2) : 0)

/** The left end of a row that goes round. The fourth of four keeps its side while nothing moves. */
const endOf = (count: number) => {
  'worklet'
  return count === 4 ? -1.5 : -count / 2
}

/** How many cells an item stands to the right of the middle when `offset` is there. */
export const getItemPosition = (offset: number, index: number, count: number) => {
  'worklet'
  const way = index - offset
  if (count <= MOST_IN_LINE) return way
  return way - count * Math.floor((way - endOf(count)) / count)
}

/** An item that goes round leaves at one end, unseen, and comes in at the other. */
export const getItemOpacity = (place: number, count: number) => {
  'worklet'
  if (count <= MOST_IN_LINE) return 1
  const fromEnd = place - endOf(count)
  return Math.min(1, 4 * fromEnd, 4 * (count - fromEnd))
}
