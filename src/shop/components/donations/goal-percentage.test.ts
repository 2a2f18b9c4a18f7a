import { expect, it } from 'vitest'
import { getGoalPercentage } from './goal-percentage'

it.each([
  { amount: 250, goal: 1000, percent: 25 },
  { amount: 1200, goal: 1000, percent: 100 },
  { amount: 0, goal: 0, percent: 0 },
  { amount: 5, goal: 0, percent: 100 },
  { amount: -5, goal: 100, percent: 0 },
])('fills $percent % of the progress bar if $amount of $goal dollars are donated', ({ amount, goal, percent }) => {
  expect(getGoalPercentage(amount, goal)).toBe(percent)
})
