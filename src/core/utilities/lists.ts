/** Returns a copy of a list, filled with undefined up to `length`. These entries are empty places on the screen. */
export const fillArrayWithUndefined = <Item>(items: readonly Item[], length: number): (Item | undefined)[] => [
  ...items,
  ...Array<undefined>(Math.max(0, length - items.length)).fill(undefined),
]

/** Returns a shuffled copy of a list. All orders are equally likely. */
export const shuffle = <Item>(items: readonly Item[]): Item[] => {
  const shuffled: Item[] = []
  for (const item of items) {
    const place = Math.floor(Math.random() * (shuffled.length + 1))
    shuffled.splice(place, 0, item)
  }
  return shuffled
}

/** Returns a copy of a list. Removes the item if the list contains it. Otherwise, adds the item at the end. */
export const toggleItem = <Item>(items: readonly Item[], item: Item): Item[] =>
  items.includes(item) ? items.filter((other) => other !== item) : [...items, item]
