import { expect, it } from 'vitest'
import { getLeftSliderPictureScale, getRightSliderPictureScale, getSliderAnswer } from './slider-values'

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
])('slider value %i chooses the %s answer', (value, answer) => expect(getSliderAnswer(value, answers)).toBe(answer))

it('chooses the middle answer if the answer for the slider value is missing', () =>
  expect(getSliderAnswer(50, answers.slice(0, 4))).toBe('third'))

it.each([
  [0, 1.9167, 1],
  [24, 1.1167, 1],
  [25, 1, 1],
  [37, 1, 1.4833],
  [50, 1, 1.9167],
])('scales the two pictures beside the slider for the value %i', (value, left, right) => {
  expect(getLeftSliderPictureScale(value)).toBeCloseTo(left, 4)
  expect(getRightSliderPictureScale(value)).toBeCloseTo(right, 4)
})
