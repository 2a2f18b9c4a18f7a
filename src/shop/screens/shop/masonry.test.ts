import { expect, it } from 'vitest'
import { getChunkedData } from './masonry'

const outfits = (count: number) => Array.from({ length: count }, (_, index) => `o${index + 1}`)
const treats = (count: number) => Array.from({ length: count }, (_, index) => `t${index + 1}`)
const shown = (big: number, small: number) =>
  getChunkedData(outfits(big), treats(small)).map((chunk) => [chunk.big.join(' '), chunk.small.join(' ')])

it.each([
  { big: 4, small: 0, blocks: [] },
  { big: 2, small: 1, blocks: [['o1 o2', 't1 t1 t1']] },
  { big: 0, small: 3, blocks: [['t3 t2', 't1 t1 t1']] },
  {
    big: 3,
    small: 4,
    blocks: [
      ['o1 o2', 't1 t2 t3'],
      ['o3 t4', 't1 t2 t3'],
    ],
  },
  { big: 1, small: 1, blocks: [['o1 t1', 't1 t1 t1']] },
  { big: 0, small: 1, blocks: [['t1 t1', 't1 t1 t1']] },
])('fills whole blocks of cards with $big outfits and $small treats', ({ big, small, blocks }) => {
  expect(shown(big, small)).toEqual(blocks)
})

it('repeats a treat only after all treats are shown once', () => {
  const blocks = shown(2, 26)

  expect(blocks.map(([big]) => big)).toEqual(['o1 o2', 't26 t25', 't24 t23', 't22 t21', 't20 t19', 't18 t17'])
  expect(blocks.at(-1)).toEqual(['t18 t17', 't16 t1 t2'])
})
