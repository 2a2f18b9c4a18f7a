import { expect, it } from 'vitest'
import { findFirstVisibleIndex } from './scroll-anchor'

const place = { index: 3, around: ['c', 'd', 'e'] }

it.each([
  ['somebody comes above', 'xabcdefg', 4],
  ['somebody above goes', 'bcdefg', 2],
  ['the first one in sight writes', 'dabcefg', 3],
  ['the one before it writes', 'cabdefg', 3],
  ['the one behind it writes', 'eabcdfg', 4],
  ['the first one in sight goes', 'abcefg', 3],
  ['the one before it goes to the end', 'abdefgc', 2],
  ['all are others', 'uvwxyz', 3],
])('%s', (_, keys, now) => {
  expect(findFirstVisibleIndex(place, [...keys])).toBe(now)
})
