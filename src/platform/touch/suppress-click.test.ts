import { expect, it, vi } from 'vitest'
import { suppressClick } from './suppress-click.web'

it('blocks only the click at the end of a drag or long press', () => {
  vi.useFakeTimers()
  vi.stubGlobal('window', new EventTarget())
  const isTaken = (type: string) => !window.dispatchEvent(new Event(type, { cancelable: true }))

  suppressClick()

  expect(isTaken('pointerup')).toBe(false)
  vi.advanceTimersByTime(20) // browsers send the click a moment after the touch
  expect(['click', 'pointerdown', 'pointerup', 'click'].map(isTaken)).toEqual([true, false, false, false])
  vi.unstubAllGlobals()
  vi.useRealTimers()
})
