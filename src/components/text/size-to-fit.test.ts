import { expect, it } from 'vitest'
import { inTwoLines } from './size-to-fit'

it.each([
  ['Carrot flavor canned food', 'Carrot flavor\ncanned food'],
  ['Radio-attractive', 'Radio-\nattractive'],
  ['Noodles', 'Noodles'],
  ['', ''],
])('breaks “%s” where both lines come out most alike', (text, broken) => {
  expect(inTwoLines(text)).toBe(broken)
})
