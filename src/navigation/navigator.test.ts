// @vitest-environment happy-dom
import { CommonActions } from '@react-navigation/core'
import { act } from 'react'
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import { goToProfile, Navigator, navigator } from './navigator'
import type { Destination } from './route-params'
import { getOpenScreens, mountScreens } from './testing/mount-screens'

const go = (...to: Destination) => act(() => Navigator.navigate(...to))
const back = () => act(() => Navigator.pop())

let screens: ReturnType<typeof mountScreens>

beforeEach(() => {
  screens = mountScreens()
})
afterEach(() => screens.unmount())

it('accepts only parameters that the screen has', () => {
  // @ts-expect-error
  Navigator.navigate('Chat', { userID: '7' })
  // @ts-expect-error
  Navigator.navigate('Chat')
  // @ts-expect-error
  Navigator.navigate('AccountTab', { screen: 'Likes' })
})

it('delays navigation until the screens are rendered', () => {
  Navigator.navigate('Chat', { userId: '7' })
  goToProfile('9', '', false)
  expect(Navigator.navigatorReady).toBe(false)

  screens.draw(true)

  expect(Navigator.currentStack).toEqual(['Profile'])
  expect(Navigator.navigationState?.routes.at(-1)?.params).toEqual({ userId: '9' })
  back()
  expect(Navigator.currentStack).toEqual(['Chat'])
})

describe('while a user is signed in', () => {
  beforeEach(() => screens.draw(true))

  it('opens a screen in another tab, above the tab’s first screen', () => {
    go('EditName')
    expect(Navigator.currentStack).toEqual(['App', 'AccountTab', 'EditName'])

    back()

    expect(Navigator.currentStack).toEqual(['App', 'AccountTab', 'Account'])
  })

  it('goes back to the previous screen', () => {
    const press = (tab: string) => {
      const tabs = Navigator.navigationState?.routes[0]?.state?.key
      act(() => navigator.dispatch?.({ ...CommonActions.navigate(tab), target: tabs }))
    }
    go('EditName')
    go('TotemGifts', { rewards: {} })
    go('Shop')
    go('Coins')
    go('ContactsTab')

    const wayBack = [...Array(4)].map(() => {
      back()
      return Navigator.currentRoute
    })
    expect(wayBack).toEqual(['Coins', 'Shop', 'EditName', 'Account'])

    go('Shop')
    press('ContactsTab')
    back()
    expect(Navigator.currentRoute).toBe('Swipes')
  })

  it('goes back to a chat that was closed by opening a tab', () => {
    go('ContactsTab')
    go('Chat', { userId: '7' })
    go('TotemGifts', { rewards: {} })
    go('Shop')
    expect(Navigator.currentRoute).toBe('Shop')

    go('Chat', { userId: '8' })
    go('Shop')
    const wayBack = [...Array(5)].map(() => {
      back()
      return getOpenScreens()
    })
    const [contacts, shop] = ['App > ContactsTab > Contacts', 'App > ShopTab > Shop']
    expect(wayBack).toEqual([[shop, 'Chat'], [shop], [contacts, 'Chat'], [contacts], ['App > SwipesTab > Swipes']])
  })

  it('opens the list of likes above the current screen', () => {
    go('Chat', { userId: '7' })
    go('Likes')
    back()
    expect(Navigator.currentStack).toEqual(['Chat'])

    go('ContactsTab')
    go('Likes')
    expect(Navigator.currentStack).toEqual(['App', 'ContactsTab', 'Likes'])
  })

  it('doesn’t open the same screen twice', () => {
    go('EditName')
    go('Chat', { userId: '7' })
    go('Profile', { userId: '7' })
    go('Chat', { userId: '8' })
    expect(getOpenScreens()).toHaveLength(5)

    go('Chat', { userId: '7' })
    expect(getOpenScreens().slice(2)).toEqual(['Chat'])

    go('EditName')
    expect(getOpenScreens()).toEqual(['App > AccountTab > Account', 'App > AccountTab > EditName'])
  })

  it('opens a screen inside a tab', () => {
    go('App', { screen: 'AccountTab', params: { screen: 'EditName' } })
    expect(Navigator.currentStack).toEqual(['App', 'AccountTab', 'EditName'])

    go('AccountTab', { screen: 'Account' })
    expect(getOpenScreens()).toEqual(['App > AccountTab > Account'])
  })

  it('opens a quiz step without the steps before it', () => {
    go('RegistationQuiz', { screen: 'PartyQuestion' })
    expect(getOpenScreens().slice(1)).toEqual(['RegistationQuiz > PartyQuestion'])
  })

  it('doesn’t open the screens for signed-out users', () => {
    go('Auth', { screen: 'Initial' })
    expect(getOpenScreens()).toHaveLength(1)
  })
})

it('opens the feed after the sign-in', () => {
  screens.draw(false)
  go('Auth', { screen: 'Initial' })
  back()
  go('EighteenPlus')

  screens.draw(true)

  expect(getOpenScreens()).toEqual(['App > SwipesTab > Swipes'])
})
