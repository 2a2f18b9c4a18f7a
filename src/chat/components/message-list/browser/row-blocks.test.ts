import { expect, it } from 'vitest'
import { createRowGrouper } from './row-blocks'

const keys = (from: number, to: number) => Array.from({ length: to - from }, (_, place) => `m${from + place}`)

it('keeps each message in its block of rows when newer or older messages are added', () => {
  const inBlocks = createRowGrouper()
  const homes = (drawn: string[], hasOldest = false) => {
    const blocks = inBlocks(drawn, hasOldest)
    expect(blocks.flatMap((block) => block.keys)).toEqual(drawn)
    expect(new Set(blocks.map(({ id }) => id)).size).toBe(blocks.length)
    return new Map(blocks.flatMap((block) => block.keys.map((key) => [key, block.id])))
  }
  const before = homes(keys(50, 62))
  for (let more = 1; more <= 20; more += 1) homes(keys(50 - more, 62 + 12 * Math.floor(more / 10)))
  const after = homes(keys(30, 86))
  for (const [key, id] of before) expect(after.get(key)).toBe(id)
  expect(new Set(after.values()).size).toBeLessThan(8)
  // A block must not grow at its top, because this would move the visible messages. So the older message "m62" has to
  // begin a new block.
  expect(after.get('m62')).not.toBe(after.get('m61'))

  const oldest = homes(keys(30, 92), true).get('m91')
  const more = homes(keys(30, 98))
  expect([...more].filter(([, id]) => id === oldest)).toEqual([['m91', oldest]])

  homes([...keys(30, 55), 'late', ...keys(55, 86)])
  homes(keys(30, 86).reverse())
})
