import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { countDaysUntil, formatTimeLeft, parseDuration, TimeLeftPattern, transformTimeLeftToFormat } from './duration'

const HOUR = 3_600_000

beforeEach(() => void vi.useFakeTimers({ now: Date.UTC(2024, 4, 17, 12) }))
afterEach(() => void vi.useRealTimers())

it.each([
  ['P1DT12H', 36],
  ['PT0.5H', 0.5],
  ['P1W', 168],
  ['36:30', 36.5],
  ['1.04:00:00', 28],
  ['00:30:00.000', 0.5],
  ['7200000', 2],
  ['', 0],
  ['soon', 0],
])('parses the duration "%s" as %d hours', (text, hours) => {
  expect(parseDuration(text)).toBe(hours * HOUR)
})

it('counts the days until a date', () => {
  const time = Date.UTC(2024, 4, 19, 17)
  expect(countDaysUntil(time)).toBe(2)
  expect(countDaysUntil(Date.UTC(2024, 4, 17, 23, 59))).toBe(0)

  vi.setSystemTime(Date.UTC(2024, 4, 18, 23))
  expect(countDaysUntil(time)).toBe(1)
  vi.setSystemTime(Date.UTC(2024, 4, 20))
  expect(countDaysUntil(time)).toBe(-1)
})

it.each([
  [1.5, TimeLeftPattern.default, false, '01:30:00'],
  [25, TimeLeftPattern.short, false, '01:00'],
  [0.01, TimeLeftPattern.default, false, '00:00:36'],
  [0.01, TimeLeftPattern.short, false, '00:01'],
  [0.01, TimeLeftPattern.short, true, '00:00'],
  [-1, TimeLeftPattern.short, false, '00:00'],
  [-1, TimeLeftPattern.default, false, '00:00:00'],
])(
  'formats a remaining time of %d hours with the pattern %s (expired: %s) as %s',
  (hours, pattern, isExpired, clock) => {
    expect(transformTimeLeftToFormat(hours * HOUR, pattern, isExpired)).toBe(clock)
  },
)

it.each([
  [6 * 24 + 23.5, '6d 23h'],
  [5.2, '5h 12m'],
  [0.99, '59m'],
  [-1, '0m'],
  [Number.NaN, '0m'],
])('formats a remaining time of %d hours as %s', (hours, text) => {
  const time = new Date(Date.now() + hours * HOUR)
  expect(formatTimeLeft(Number.isNaN(hours) ? 'soon' : time.toISOString())).toBe(text)
})
