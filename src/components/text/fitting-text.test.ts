import { expect, it } from 'vitest'
import { breakIntoTwoLines } from './fitting-text'

it.each([
  ['Carrot flavor canned food', 'Carrot flavor\ncanned food'],
  ['Radio-attractive', 'Radio-\nattractive'],
  ['Noodles', 'Noodles'],
  ['', ''],
])('breaks “%s” into at most two lines of similar length', (text, broken) => {
  expect(breakIntoTwoLines(text)).toBe(broken)
})
