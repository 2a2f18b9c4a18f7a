/** The first visible item of a list: its index, and the keys of the previous item, this item and the next item. */
export interface ScrollAnchor {
  index: number
  around: readonly (string | undefined)[]
}

/**
 * After a list has changed, returns the index of the item that has to be the first visible one. Usually, this is the
 * same item as before. If this item was removed or moved alone, its neighbours determine the index.
 */
export const findFirstVisibleIndex = ({ index, around }: ScrollAnchor, keys: readonly string[]) => {
  const places = around.flatMap((key, place) => {
    const now = key === undefined ? -1 : keys.indexOf(key)
    return now < 0 ? [] : [now + 1 - place]
  })
  return places.sort((one, other) => one - other)[places.length >> 1] ?? index
}
