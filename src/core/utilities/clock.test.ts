import { expect, it } from 'vitest'
import { formatDuration } from './clock'

it.each([
  [0, '00:00'],
  [65.7, '01:05'],
  [3599, '59:59'],
  [3599.5, '00:59:59'],
  [3600, '01:00:00'],
  [3725, '01:02:05'],
  [Number.NaN, '00:00'],
])('formats a duration of %f seconds as %s', (seconds, text) => expect(formatDuration(seconds)).toBe(text))
