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
/** What the buttons of the screen in front do. */
const complete = () => {
  const { onComplete }: { onComplete?: () => void } = navigator.getCurrentRoute?.()?.params ?? {}
  onComplete?.()
}

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {}) // the library's, about callbacks in parameters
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
])('ends once when the screen %s', (_, steps) => {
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

it('closes nothing but itself', () => {
  act(() => Navigator.navigate('Chat', { userId: '7' }))
  open('FriendsUp')

  act(() => {
    complete()
    back()
    vi.runAllTimers()
  })

  expect(getOpenScreens()).toEqual([feed, 'Chat'])
})

it('stays open beneath a screen that it leads to', () => {
  open('FriendsUp')
  act(() => Navigator.navigate('Friendship'))
  expect(ended).not.toHaveBeenCalled()
})

it('is over at once when there is no such screen', () => {
  screens.draw(false)
  ended.mockClear()
  open('FriendsUp')
  expect(ended).toHaveBeenCalledOnce()
})

it('opens once the code of its screen has come', async () => {
  const code = Promise.withResolvers<void>()
  registerScreenCode('TotemGifts', () => code.promise)
  open('TotemGifts', { rewards: {} })
  expect(getOpenScreens()).toEqual([feed])

  await act(async () => code.resolve())

  expect(getOpenScreens()).toEqual([feed, 'TotemGifts'])
})

it('waits behind a screen that nobody may get past', () => {
  act(() => Navigator.navigate('VerifyPhoto', { preventNavigate: true }))
  open('FriendsUp')
  expect(Navigator.currentStack.at(-1)).toBe('VerifyPhoto')

  act(back)
  expect(Navigator.currentStack.at(-1)).toBe('FriendsUp')
})
