import { expect, it } from 'vitest'
import { findFirstVisibleIndex } from './scroll-anchor'

const place = { index: 3, around: ['c', 'd', 'e'] }

it.each([
  ['a row is added above', 'xabcdefg', 4],
  ['a row above is removed', 'bcdefg', 2],
  ['the first visible row moves to the top', 'dabcefg', 3],
  ['the row above the first visible one moves to the top', 'cabdefg', 3],
  ['the row below the first visible one moves to the top', 'eabcdfg', 4],
  ['the first visible row is removed', 'abcefg', 3],
  ['the row above the first visible one moves to the end', 'abdefgc', 2],
  ['all rows are replaced', 'uvwxyz', 3],
])('keeps the scroll position when %s', (_, keys, now) => {
  expect(findFirstVisibleIndex(place, [...keys])).toBe(now)
})
