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

it('takes the parameters of the route, and no others', () => {
  // @ts-expect-error
  Navigator.navigate('Chat', { userID: '7' })
  // @ts-expect-error
  Navigator.navigate('Chat')
  // @ts-expect-error
  Navigator.navigate('AccountTab', { screen: 'Likes' })
})

it('holds calls until there are screens, then makes them in order', () => {
  Navigator.navigate('Chat', { userId: '7' })
  goToProfile('9', '', false)
  expect(Navigator.navigatorReady).toBe(false)

  screens.draw(true)

  expect(Navigator.currentStack).toEqual(['Profile'])
  expect(Navigator.navigationState?.routes.at(-1)?.params).toEqual({ userId: '9' })
  back()
  expect(Navigator.currentStack).toEqual(['Chat'])
})

describe('signed in', () => {
  beforeEach(() => screens.draw(true))

  it('opens a screen of another tab on top of its first one', () => {
    go('EditName')
    expect(Navigator.currentStack).toEqual(['App', 'AccountTab', 'EditName'])

    back()

    expect(Navigator.currentStack).toEqual(['App', 'AccountTab', 'Account'])
  })

  it('goes back to where the application led from, and from a tab that was pressed to the feed', () => {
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

  it('comes back to the chat that a tab has closed', () => {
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

  it('opens the likes where one is, and leads back there', () => {
    go('Chat', { userId: '7' })
    go('Likes')
    back()
    expect(Navigator.currentStack).toEqual(['Chat'])

    go('ContactsTab')
    go('Likes')
    expect(Navigator.currentStack).toEqual(['App', 'ContactsTab', 'Likes'])
  })

  it('goes back to a screen that is open instead of opening it twice', () => {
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

  it('takes the screen inside a tab from the caller', () => {
    go('App', { screen: 'AccountTab', params: { screen: 'EditName' } })
    expect(Navigator.currentStack).toEqual(['App', 'AccountTab', 'EditName'])

    go('AccountTab', { screen: 'Account' })
    expect(getOpenScreens()).toEqual(['App > AccountTab > Account'])
  })

  it('opens a quiz step alone', () => {
    go('RegistationQuiz', { screen: 'PartyQuestion' })
    expect(getOpenScreens().slice(1)).toEqual(['RegistationQuiz > PartyQuestion'])
  })

  it('stays where it is when asked for a screen of visitors', () => {
    go('Auth', { screen: 'Initial' })
    expect(getOpenScreens()).toHaveLength(1)
  })
})

it('starts over when somebody signs in or out', () => {
  screens.draw(false)
  go('Auth', { screen: 'Initial' })
  back()
  go('EighteenPlus')

  screens.draw(true)

  expect(getOpenScreens()).toEqual(['App > SwipesTab > Swipes'])
})
