/** For grids of whole rows: the items, and empty places up to this length. */
export const fillArrayWithUndefined = <Item>(items: readonly Item[], length: number): (Item | undefined)[] => [
  ...items,
  ...Array<undefined>(Math.max(0, length - items.length)).fill(undefined),
]

/** A copy, in which every order is as likely as any other. */
export const shuffle = <Item>(items: readonly Item[]): Item[] => {
  const shuffled: Item[] = []
  for (const item of items) {
    const place = Math.floor(Math.random() * (shuffled.length + 1))
    shuffled.splice(place, 0, item)
  }
  return shuffled
}

/** Without the item if it is in the list, else with it at the end. */
export const toggleItem = <Item>(items: readonly Item[], item: Item): Item[] =>
  items.includes(item) ? items.filter((other) => other !== item) : [...items, item]
