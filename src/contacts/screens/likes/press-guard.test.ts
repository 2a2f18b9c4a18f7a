import { expect, it, vi } from 'vitest'
import { createPressGuard, keepCardPositions } from './press-guard'

it.each([
  ['a person is removed', ['ben', 'cem'], false],
  ['a person is added at the beginning', ['zoe', 'ann', 'ben', 'cem'], false],
  ['the next page is added at the end', ['ann', 'ben', 'cem', 'dan'], true],
])('checks whether cards have moved when %s', (_, userIds, isSure) => {
  vi.useFakeTimers()
  const guard = createPressGuard()
  guard.follow(['ann', 'ben', 'cem'])
  expect(guard.press()).toBe(true)

  guard.follow(userIds)
  expect(guard.press()).toBe(isSure)
  vi.advanceTimersByTime(400)
  expect(guard.press()).toBe(true)
  vi.useRealTimers()
})

it('accepts presses even after the phone’s clock was set back', () => {
  vi.useFakeTimers()
  const guard = createPressGuard()
  guard.follow(['ann', 'ben'])
  guard.follow(['ben'])
  vi.setSystemTime(Date.now() - 3_600_000)
  expect(guard.press()).toBe(true)
  vi.useRealTimers()
})

it('keeps the cards in their positions for a second after each press', () => {
  vi.useFakeTimers()
  const guard = createPressGuard()
  for (let presses = 0; presses < 3; presses += 1) {
    guard.press()
    vi.advanceTimersByTime(900)
    expect(guard.isPressing$.value).toBe(true)
  }
  vi.advanceTimersByTime(200)
  expect(guard.isPressing$.value).toBe(false)
  vi.useRealTimers()

  expect(keepCardPositions(['ann', 'ben', 'cem'], ['zoe', 'ben', 'dan'])).toEqual(['ann', 'ben', 'cem', 'dan'])
  expect(keepCardPositions(['ann'], [])).toEqual(['ann'])
})
