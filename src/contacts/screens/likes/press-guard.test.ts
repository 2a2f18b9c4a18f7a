import { expect, it, vi } from 'vitest'
import { createPressGuard, keepCardPositions } from './press-guard'

it.each([
  ['somebody left', ['ben', 'cem'], false],
  ['somebody came', ['zoe', 'ann', 'ben', 'cem'], false],
  ['the next page came', ['ann', 'ben', 'cem', 'dan'], true],
])('takes a press for sure unless the cards have just moved: %s', (_, userIds, isSure) => {
  vi.useFakeTimers()
  const aim = createPressGuard()
  aim.follow(['ann', 'ben', 'cem'])
  expect(aim.press()).toBe(true)

  aim.follow(userIds)
  expect(aim.press()).toBe(isSure)
  vi.advanceTimersByTime(400)
  expect(aim.press()).toBe(true)
  vi.useRealTimers()
})

it('takes presses also after the phone’s clock was set back', () => {
  vi.useFakeTimers()
  const aim = createPressGuard()
  aim.follow(['ann', 'ben'])
  aim.follow(['ben'])
  vi.setSystemTime(Date.now() - 3_600_000)
  expect(aim.press()).toBe(true)
  vi.useRealTimers()
})

it('keeps cards in their places until nobody has pressed for a second', () => {
  vi.useFakeTimers()
  const aim = createPressGuard()
  for (let presses = 0; presses < 3; presses += 1) {
    aim.press()
    vi.advanceTimersByTime(900)
    expect(aim.isPressing$.value).toBe(true)
  }
  vi.advanceTimersByTime(200)
  expect(aim.isPressing$.value).toBe(false)
  vi.useRealTimers()

  expect(keepCardPositions(['ann', 'ben', 'cem'], ['zoe', 'ben', 'dan'])).toEqual(['ann', 'ben', 'cem', 'dan'])
  expect(keepCardPositions(['ann'], [])).toEqual(['ann'])
})
