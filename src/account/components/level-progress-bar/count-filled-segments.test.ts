import { expect, it } from 'vitest'
import { countFilledSegments } from './count-filled-segments'

it.each([
  { done: 0, of: 0, lit: 0 },
  { done: 0, of: 100, lit: 0 },
  { done: 20, of: 60, lit: 4 },
  { done: 60, of: 60, lit: 11 },
  { done: 90, of: 60, lit: 11 },
])('colours $lit segments of the level bar after $done of $of experience points', ({ done, of, lit }) => {
  expect(countFilledSegments({ doneTasksExperience: done, levelExperience: of })).toBe(lit)
})
