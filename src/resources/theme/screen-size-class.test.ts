import { expect, it } from 'vitest'
import { getScreenSizeClass } from './screen-size-class'

it.each([
  { width: 320, height: 568, expected: 'small' },
  { width: 375, height: 667, expected: 'medium' },
  { width: 414, height: 736, expected: 'large' },
  { width: 375, height: 812, expected: 'tall' },
  { width: 430, height: 932, expected: 'tall' },
  { width: 360, height: 640, expected: 'medium' },
])('a screen of $width × $height points has the class "$expected"', ({ width, height, expected }) => {
  expect(getScreenSizeClass({ width, height })).toBe(expected)
})
