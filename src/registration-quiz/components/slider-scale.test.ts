import { expect, it } from 'vitest'
import { answerAt, leftScale, rightScale } from './slider-scale'

const answers = ['first', 'second', 'third', 'fourth', 'fifth']

it.each([
  [0, 'first'],
  [10, 'first'],
  [11, 'second'],
  [20, 'second'],
  [21, 'third'],
  [30, 'third'],
  [31, 'fourth'],
  [40, 'fourth'],
  [41, 'fifth'],
  [50, 'fifth'],
])('takes the answer for %i', (value, answer) => expect(answerAt(value, answers)).toBe(answer))

it('takes the middle answer where one is missing', () => expect(answerAt(50, answers.slice(0, 4))).toBe('third'))

it.each([
  [0, 1.9167, 1],
  [24, 1.1167, 1],
  [25, 1, 1],
  [37, 1, 1.4833],
  [50, 1, 1.9167],
])('draws the end that the thumb comes near larger: %i', (value, left, right) => {
  expect(leftScale(value)).toBeCloseTo(left, 4)
  expect(rightScale(value)).toBeCloseTo(right, 4)
})
