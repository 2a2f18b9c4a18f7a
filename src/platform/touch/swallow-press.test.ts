import { expect, it, vi } from 'vitest'
import { swallowPress } from './swallow-press.web'

it('takes the click that ends a drag, and not the next one, however busy the browser is', () => {
  vi.stubGlobal('window', new EventTarget())
  const isTaken = (type: string) => !window.dispatchEvent(new Event(type, { cancelable: true }))

  swallowPress()

  expect(['pointerup', 'click', 'pointerdown', 'pointerup', 'click'].map(isTaken)).toEqual([
    false,
    true,
    false,
    false,
    false,
  ])
  vi.unstubAllGlobals()
})
