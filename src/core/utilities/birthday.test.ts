import { expect, it } from 'vitest'
import { getDateYearsAgo, getYearsFromDate } from './birthday'

it.each([
  ['1998-07-21', 28],
  ['1998-07-22', 27],
  ['1998-12-01', 27],
  ['', undefined],
  ['soon', undefined],
])('the age for the birthday "%s" is %s', (birthday, years) => {
  expect(getYearsFromDate(birthday, new Date(2026, 6, 21))).toBe(years)
})

it.each([
  [new Date(2026, 6, 21, 23, 59), '2008-07-21'],
  [new Date(2028, 1, 29), '2010-02-28'],
])('on %s, a person with the birthday %s is 18 years old', (today, birthday) => {
  expect(getDateYearsAgo(18, today)).toBe(birthday)
  expect(getYearsFromDate(birthday, today)).toBe(18)
})
