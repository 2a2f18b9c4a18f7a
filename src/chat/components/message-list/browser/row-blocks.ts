/**
 * Rows in one block, as many as are drawn at once. What happens in one is nothing to the others: neither React nor the
 * browser looks at them.
 */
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
 * Puts the rows of a list into blocks, and leaves each where it is when others come at either end. The chat's oldest message
 * stands alone: it gets smaller when others come above it, and no other block may.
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
    if (hasOldest && oldest && !homes.has(oldest)) homes.set(oldest, { id: count++, size: SIZE })
    const begun = count // a block in sight that grows at its upper end would take the reader along
    for (const [place, key] of keys.entries()) settle(key, keys[place - 1], begun)

    const runs = new Map<number, number>()
    const blocks: RowBlock[] = []
    let last: number | undefined
    for (const key of keys) {
      const id = homes.get(key)?.id ?? 0
      if (id !== last) {
        const run = runs.get(id) ?? 0 // a message that came late may stand within a block
        runs.set(id, run + 1)
        blocks.push({ id: `${id}.${run}`, keys: [] })
      }
      blocks.at(-1)?.keys.push(key)
      last = id
    }
    return blocks
  }
}
