// @vitest-environment happy-dom
import { act } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Navigator, navigator } from '../navigator'
import type { Destination, PopupRoute } from '../route-params'
import { registerScreenCode } from '../screen-code'
import { getOpenScreens, mountScreens } from '../testing/mount-screens'
import { showScreenAsPopup } from './show-screen-as-popup'

const feed = 'App > SwipesTab > Swipes'

let screens: ReturnType<typeof mountScreens>
const ended = vi.fn()

const open = (...popup: Destination<PopupRoute>) =>
  act(() => void showScreenAsPopup(...popup).subscribe({ complete: ended }))
const back = () => Navigator.pop()
/** Calls the popup's `onComplete`, as the buttons on its screen do. */
const complete = () => {
  const { onComplete }: { onComplete?: () => void } = navigator.getCurrentRoute?.()?.params ?? {}
  onComplete?.()
}

beforeEach(() => {
  // Silences a warning of React Navigation about callbacks in parameters.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.useFakeTimers()
  ended.mockClear()
  screens = mountScreens()
  screens.draw(true)
})
afterEach(() => {
  screens.unmount()
  vi.useRealTimers()
})

it.each([
  ['goes back', [back]],
  ['is completed and goes back', [complete, back]],
  ['is completed twice and stays open', [complete, complete]],
  ['is left for another tab', [() => Navigator.navigate('ContactsTab')]],
])('completes a popup only once when its screen %s', (_, steps) => {
  for (const popup of ['FriendsUp', 'AccountActionDescription'] as const) {
    ended.mockClear()
    open(popup)
    expect(Navigator.currentStack.at(-1)).toBe(popup)
    expect(ended).not.toHaveBeenCalled()

    act(() => {
      for (const step of steps) step()
      vi.runAllTimers()
    })

    expect(ended).toHaveBeenCalledOnce()
    expect(Navigator.currentStack.at(-1)).not.toBe(popup)
  }
})

it('closes only the popup, and no other screen', () => {
  act(() => Navigator.navigate('Chat', { userId: '7' }))
  open('FriendsUp')

  act(() => {
    complete()
    back()
    vi.runAllTimers()
  })

  expect(getOpenScreens()).toEqual([feed, 'Chat'])
})

it('keeps a popup open while another screen covers it', () => {
  open('FriendsUp')
  act(() => Navigator.navigate('Friendship'))
  expect(ended).not.toHaveBeenCalled()
})

it('completes a popup at once if its screen doesn’t exist', () => {
  screens.draw(false)
  ended.mockClear()
  open('FriendsUp')
  expect(ended).toHaveBeenCalledOnce()
})

it('opens a popup when the code of its screen is loaded', async () => {
  const code = Promise.withResolvers<void>()
  registerScreenCode('TotemGifts', () => code.promise)
  open('TotemGifts', { rewards: {} })
  expect(getOpenScreens()).toEqual([feed])

  await act(async () => code.resolve())

  expect(getOpenScreens()).toEqual([feed, 'TotemGifts'])
})

it('doesn’t open a popup while a screen blocks navigation', () => {
  act(() => Navigator.navigate('VerifyPhoto', { preventNavigate: true }))
  open('FriendsUp')
  expect(Navigator.currentStack.at(-1)).toBe('VerifyPhoto')

  act(back)
  expect(Navigator.currentStack.at(-1)).toBe('FriendsUp')
})
