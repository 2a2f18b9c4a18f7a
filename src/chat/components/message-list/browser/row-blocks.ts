/** The highest number of rows in a block. */
const SIZE = 12

interface Home {
  id: number
  size: number
}

export interface RowBlock {
  id: string
  keys: string[]
}

/**
 * Returns a function that groups the rows of a list into blocks. When one block changes, most others don't rerender. A
 * row stays in its block when newer or older rows are added.
 */
export const createRowGrouper = () => {
  const homes = new Map<string, Home>()
  let count = 0

  const settle = (key: string, neighbour = '', oldestHome = 0) => {
    if (homes.has(key)) return
    const beside = homes.get(neighbour)
    const home = beside && beside.size < SIZE && beside.id >= oldestHome ? beside : { id: count++, size: 0 }
    home.size += 1
    homes.set(key, home)
  }

  return (keys: readonly string[], hasOldest: boolean) => {
    const drawn = new Set(keys)
    for (const key of homes.keys()) if (!drawn.has(key)) homes.delete(key)
    const firstKnown = keys.findIndex((key) => homes.has(key))
    for (let place = firstKnown - 1; place >= 0; place -= 1) settle(keys[place] ?? '', keys[place + 1])
    const oldest = keys.at(-1)
    // The oldest message gets its own block, because its row can shrink when an older one is added.
    if (hasOldest && oldest && !homes.has(oldest)) homes.set(oldest, { id: count++, size: SIZE })
    // Older rows only join new blocks. An existing block would grow at its top, and move visible rows.
    const begun = count
    for (const [place, key] of keys.entries()) settle(key, keys[place - 1], begun)

    const runs = new Map<number, number>()
    const blocks: RowBlock[] = []
    let last: number | undefined
    for (const key of keys) {
      const id = homes.get(key)?.id ?? 0
      if (id !== last) {
        const run = runs.get(id) ?? 0 // a late message can split a block, so this numbers the parts
        runs.set(id, run + 1)
        blocks.push({ id: `${id}.${run}`, keys: [] })
      }
      blocks.at(-1)?.keys.push(key)
      last = id
    }
    return blocks
  }
}
