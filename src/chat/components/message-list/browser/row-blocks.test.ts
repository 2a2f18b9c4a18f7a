import { expect, it } from 'vitest'
import { createRowGrouper } from './row-blocks'

const keys = (from: number, to: number) => Array.from({ length: to - from }, (_, place) => `m${from + place}`)

it('moves no row to another block, whatever comes before, behind or between', () => {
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
  expect(after.get('m62')).not.toBe(after.get('m61')) // it would grow at its upper end

  const oldest = homes(keys(30, 92), true).get('m91')
  const more = homes(keys(30, 98))
  expect([...more].filter(([, id]) => id === oldest)).toEqual([['m91', oldest]])

  homes([...keys(30, 55), 'late', ...keys(55, 86)])
  homes(keys(30, 86).reverse())
})
