import { expect, it } from 'vitest'
import { splitIntoGalleryPages } from './gallery-pages'

it.each([
  [0, [0]],
  [5, [5]],
  [6, [6, 0]],
  [7, [6, 1]],
  [12, [6, 6, 0]],
])('splits %i photos into pages with %j photos', (count, expected) => {
  const pages = splitIntoGalleryPages(Array<string>(count).fill('photo'))
  expect(pages.map((page) => page.filter(Boolean).length)).toEqual(expected)
  expect(pages.every(({ length }) => length === 6)).toBe(true)
})
