// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { renderHook } from '../testing/render-hook'
import { useAnnounceText } from './use-announce-text'

const phone = vi.hoisted(() => ({ announceToScreenReader: vi.fn(), isFocused: true }))
vi.mock('@/platform/screen/announce-to-screen-reader', () => phone)
vi.mock('./use-is-screen-focused', () => ({ useIsScreenFocused: () => phone.isFocused }))

it('announces a text once while the screen is focused', () => {
  const { draw } = renderHook(() => useAnnounceText(''))
  const show = (text: string, isFocused = true) => {
    phone.isFocused = isFocused
    draw(() => useAnnounceText(text))
  }
  show('Wrong')
  show('Wrong', false)
  show('Wrong')
  show('')
  show('Wrong')
  show('Too late', false)
  expect(phone.announceToScreenReader.mock.calls.flat()).toEqual(['Wrong', 'Wrong'])
  show('Too late')
  expect(phone.announceToScreenReader).toHaveBeenLastCalledWith('Too late')
})
