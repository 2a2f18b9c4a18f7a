import { describe, expect, it } from 'vitest'
import { findScreenPath, signedInRoutes, signedOutRoutes } from './navigator-tree'

const feed = ['App', 'SwipesTab', 'Swipes']
const shop = ['App', 'ShopTab', 'Shop']
const account = ['App', 'AccountTab', 'Account']

describe('finding a screen by its name', () => {
  it.each([
    ['Likes', ['App', 'ContactsTab', 'Contacts'], ['App', 'ContactsTab', 'Likes']],
    ['Likes', ['Chat'], ['Likes']],
    ['Contacts', ['Chat'], ['App', 'ContactsTab', 'Contacts']],
    ['TotemTab', feed, ['App', 'TotemTab']],
    ['Chat', feed, ['Chat']],
    ['Coins', shop, ['App', 'ShopTab', 'Coins']],
    ['Coins', ['BuyTreat'], ['Coins']],
    ['ViewMedia', account, ['ViewMedia']],
    ['AccountTab/ViewMedia', ['Profile'], ['App', 'AccountTab', 'AccountTab/ViewMedia']],
    ['Friendship', ['App', 'TotemTab', 'TotemCustomization'], ['Friendship']],
    ['PartyQuestion', feed, ['RegistationQuiz', 'PartyQuestion']],
    ['Auth', feed, undefined],
    ['CustomerSupport', account, undefined],
  ])('finds the path to %s from %j, or undefined if there is none', (name, from, chain) => {
    expect(findScreenPath(name, from, signedInRoutes)).toEqual(chain)
  })

  it.each([
    ['PasswordReset', ['Auth', 'PasswordReset']],
    ['RegistationQuiz', ['Auth', 'RegistationQuiz']],
    ['PartyQuestion', ['Auth', 'RegistationQuiz', 'PartyQuestion']],
    ['Chat', undefined],
  ])('finds the path to %s for a visitor, or undefined if there is none', (name, chain) => {
    expect(findScreenPath(name, ['Auth', 'Initial'], signedOutRoutes)).toEqual(chain)
  })
})
