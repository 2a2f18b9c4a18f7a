import { expect, it, vi } from 'vitest'
import { suppressClick } from './suppress-click.web'

it('takes the click that ends a drag or a hold, also a late one, and never the next one', () => {
  vi.useFakeTimers()
  vi.stubGlobal('window', new EventTarget())
  const isTaken = (type: string) => !window.dispatchEvent(new Event(type, { cancelable: true }))

  suppressClick()

  expect(isTaken('pointerup')).toBe(false)
  vi.advanceTimersByTime(20) // as browsers do it for fingers
  expect(['click', 'pointerdown', 'pointerup', 'click'].map(isTaken)).toEqual([true, false, false, false])
  vi.unstubAllGlobals()
  vi.useRealTimers()
})
