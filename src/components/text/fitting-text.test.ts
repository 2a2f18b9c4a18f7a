import { expect, it } from 'vitest'
import { breakIntoTwoLines } from './fitting-text'

it.each([
  ['Carrot flavor canned food', 'Carrot flavor\ncanned food'],
  ['Radio-attractive', 'Radio-\nattractive'],
  ['Noodles', 'Noodles'],
  ['', ''],
])('breaks “%s” where both lines come out most alike', (text, broken) => {
  expect(breakIntoTwoLines(text)).toBe(broken)
})
