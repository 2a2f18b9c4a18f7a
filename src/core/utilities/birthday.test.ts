import { expect, it } from 'vitest'
import { getYearsFromDate } from './birthday'

it.each([
  ['1998-07-21', 28],
  ['1998-07-22', 27],
  ['1998-12-01', 27],
  ['', undefined],
  ['soon', undefined],
])('a birthday on "%s" makes %s years', (birthday, years) => {
  expect(getYearsFromDate(birthday, new Date(2026, 6, 21))).toBe(years)
})
