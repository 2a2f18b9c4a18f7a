import { expect, it } from 'vitest'
import { findSnapPoint } from './find-snap-point'

it.each([
  { place: 9, speed: 0, rest: 3 },
  { place: 18, speed: 0, rest: 25 },
  { place: 6, speed: 400, rest: 25 },
  { place: 22, speed: -400, rest: 3 },
  { place: 22, speed: -20, rest: 25 },
])('moves a knob from $place to $rest after a release at speed $speed', ({ place, speed, rest }) => {
  expect(findSnapPoint(place, speed, [3, 25])).toBe(rest)
})
