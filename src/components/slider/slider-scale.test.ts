import { expect, it } from 'vitest'
import { getSliderPosition, getValueAfterKeyPress, getValueAtPosition } from './slider-scale'

it('keeps the value of a slider between 0 and its maximum', () => {
  const scale = { end: 50, step: 1 }
  expect(getValueAfterKeyPress('ArrowRight', 25, scale)).toBe(26)
  expect(getValueAfterKeyPress('PageDown', 3, scale)).toBe(0)
  expect(getValueAfterKeyPress('End', 3, scale)).toBe(50)
  expect(getValueAfterKeyPress('Tab', 3, scale)).toBeUndefined()
  expect(getValueAtPosition(-5, 200, 50)).toBe(0)
  expect(getValueAtPosition(100, 200, 50)).toBe(25)
})

it('puts a slider at 0 while its maximum is unknown', () => {
  expect(getSliderPosition(3, 0)).toBe(0)
  expect(getSliderPosition(3, Number.NaN)).toBe(0)
  expect(getSliderPosition(60, 50)).toBe(1)
})
