// @vitest-environment happy-dom
import { act } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { config } from '@/core/configuration'
import { loginState } from '@/models/auth/login-state'
import { showAlert } from '@/platform/dialogs/alert'
import { commonStrings } from '@/resources/strings/en/common'
import { Navigator, navigator } from '../navigator'
import { mountScreens } from '../testing/mount-screens'
import { openLink, openScreenForPush } from './open-link'

vi.mock('@/platform/dialogs/alert')

let screens: ReturnType<typeof mountScreens>

const focusedScreen = () => {
  const { name, params } = navigator.getCurrentRoute?.() ?? {}
  return { name, params }
}

beforeEach(() => {
  screens = mountScreens()
})
afterEach(() => screens.unmount())

it('opens a link as soon as it is known that the user is signed in', async () => {
  screens.draw(true)
  const opening = openLink('quentra://people/42')
  expect(Navigator.currentStack.at(-1)).toBe('Swipes')

  loginState.setLoggedIn(true)
  await act(() => opening)

  expect(focusedScreen()).toEqual({ name: 'Profile', params: { userId: '42' } })
})

it('opens the screen of a tapped push', async () => {
  loginState.setLoggedIn(true)
  screens.draw(true)
  await act(() => openScreenForPush('dialogs/7'))
  expect(focusedScreen()).toEqual({ name: 'Chat', params: { userId: '7' } })
})

it('opens only the support chat while a screen blocks navigation', async () => {
  loginState.setLoggedIn(true)
  screens.draw(true)
  act(() => Navigator.navigate('VerifyPhoto', { preventNavigate: true }))
  for (const uri of ['shop', 'dialogs/7', 'people/7']) await act(() => openScreenForPush(uri))
  expect(focusedScreen().name).toBe('VerifyPhoto')
  await act(() => openScreenForPush(`dialogs/${config.config.customerSupport.id}`))
  expect(focusedScreen().name).toBe('Chat')
})

it('opens only links for a new password if no user is signed in', async () => {
  loginState.setLoggedIn(false)
  screens.draw(false)
  await act(() => openLink('quentra://people/42'))
  expect(showAlert).toHaveBeenLastCalledWith(commonStrings['link-for-members'], expect.anything())
  await act(() => openLink('https://www.localhost/reset-password?token=abc'))
  expect(focusedScreen().name).toBe('Initial')

  await act(() => openLink('https://www.localhost/reset-password?token=abc&email=a%2Bb%40mail.org'))

  expect(focusedScreen()).toEqual({ name: 'PasswordReset', params: { token: 'abc', email: 'a+b@mail.org' } })
})

it('shows an alert if a signed-in user opens a link for a new password', async () => {
  loginState.setLoggedIn(true)
  screens.draw(true)
  await act(() => openLink('https://www.localhost/reset-password?token=abc&email=a%2Bb%40mail.org'))
  expect(showAlert).toHaveBeenLastCalledWith(commonStrings['link-for-visitors'], expect.anything())
  expect(focusedScreen().name).toBe('Swipes')
})
