// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { renderHook } from '../testing/render-hook'
import { useAnnounceText } from './use-announce-text'

const phone = vi.hoisted(() => ({ announce: vi.fn(), isInFront: true }))
vi.mock('@/platform/screen/announce-to-screen-reader', () => phone)
vi.mock('./use-is-screen-focused', () => ({ useIsScreenFocused: () => phone.isInFront }))

it('says once what appears, again when it comes back, and nothing behind another screen', () => {
  const { draw } = renderHook(() => useAnnounceText(''))
  const show = (text: string, isInFront = true) => {
    phone.isInFront = isInFront
    draw(() => useAnnounceText(text))
  }
  show('Wrong')
  show('Wrong', false)
  show('Wrong')
  show('')
  show('Wrong')
  show('Too late', false)
  expect(phone.announce.mock.calls.flat()).toEqual(['Wrong', 'Wrong'])
  show('Too late')
  expect(phone.announce).toHaveBeenLastCalledWith('Too late')
})
