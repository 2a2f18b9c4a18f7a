/** For grids of whole rows: the items, and empty places up to this length. */
export const fillArrayWithUndefined = <Item>(items: readonly Item[], length: number): (Item | undefined)[] => [
  ...items,
  ...Array<undefined>(Math.max(0, length - items.length)).fill(undefined),
]
