import { expect, it, vi } from 'vitest'
import { createAim } from './aim'

it.each([
  ['somebody left', ['ben', 'cem'], false],
  ['somebody came', ['zoe', 'ann', 'ben', 'cem'], false],
  ['the next page came', ['ann', 'ben', 'cem', 'dan'], true],
])('takes a press for sure unless the cards have just moved: %s', (_, userIds, isSure) => {
  vi.useFakeTimers()
  const aim = createAim()
  aim.follow(['ann', 'ben', 'cem'])
  expect(aim.isSure()).toBe(true)

  aim.follow(userIds)
  expect(aim.isSure()).toBe(isSure)
  vi.advanceTimersByTime(400)
  expect(aim.isSure()).toBe(true)
  vi.useRealTimers()
})
