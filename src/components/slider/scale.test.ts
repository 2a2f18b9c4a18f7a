import { expect, it } from 'vitest'
import { partOf, valueAfterKey, valueAtPlace } from './scale'

it('stays on the scale, whatever moves it', () => {
  const scale = { end: 50, step: 1 }
  expect(valueAfterKey('ArrowRight', 25, scale)).toBe(26)
  expect(valueAfterKey('PageDown', 3, scale)).toBe(0)
  expect(valueAfterKey('End', 3, scale)).toBe(50)
  expect(valueAfterKey('Tab', 3, scale)).toBeUndefined()
  expect(valueAtPlace(-5, 200, 50)).toBe(0)
  expect(valueAtPlace(100, 200, 50)).toBe(25)
})

it('stands at the beginning while the end is unknown', () => {
  expect(partOf(3, 0)).toBe(0)
  expect(partOf(3, Number.NaN)).toBe(0)
  expect(partOf(60, 50)).toBe(1)
})
