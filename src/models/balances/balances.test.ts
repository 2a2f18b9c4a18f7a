import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { connectToBackEnd, connectToEvents, signIn } from '@/api/testing/back-end'
import { outcomeOf } from '@/core/framework'
import { initialLocalStorage, load, StorageKeys } from '@/core/storage'
import { signedOut$ } from '@/models/auth/auth-news'
import { createShopModel } from '@/models/shop/create-shop-model'
import type { BackEnd } from '../../../server/back-end'
import { changeCoins, changeInvites, changeLeaves } from '../../../server/world/wallet'
import { createBoostProfileModel } from './create-boost-profile-model'
import { createInvitesModel } from './create-invites-model'
import { createSuperlikesModel } from './create-superlikes-model'

let backEnd: BackEnd
let userId = ''
let invites: ReturnType<typeof createInvitesModel>
let superlikes: ReturnType<typeof createSuperlikesModel>
let boosts: ReturnType<typeof createBoostProfileModel>
let shop: ReturnType<typeof createShopModel>

const me = () => {
  const user = backEnd.world.users.get(userId)
  if (!user) throw new Error('Nobody is signed in')
  return user
}
const begin = () => {
  const options = { getCurrentUserId: () => userId }
  invites = createInvitesModel(options)
  superlikes = createSuperlikesModel(options)
  boosts = createBoostProfileModel(options)
  shop = createShopModel({ ...options, getItemsOfNewSkin: () => [] })
}
const end = () => {
  for (const model of [invites, superlikes, boosts, shop]) model.dispose()
}

beforeEach(async () => {
  backEnd = await connectToBackEnd()
  userId = await signIn()
  begin()
  await connectToEvents(backEnd, userId)
})
afterEach(async () => {
  wsEvents.stop()
  end()
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
  await backEnd.close()
})

it('restores each fetched balance at the next launch, and clears it at sign-out', async () => {
  Object.assign(me(), { invites: 7, superlikes: 3, boosts: 2, coins: 500, leaves: 40 })
  invites.actions.fetchInvitesBalance()
  superlikes.actions.fetchSuperlikesBalance()
  boosts.actions.fetchBoostProfileBalance()
  shop.actions.fetchCoinsBalance()
  shop.actions.fetchLeavesBalance()
  const balances = () => [
    ...[invites, superlikes, boosts, shop].map(({ selectors }) => selectors.balance),
    shop.selectors.leavesBalance,
  ]
  await vi.waitFor(() => expect(balances()).toEqual([7, 3, 2, 500, 40]))

  end()
  for (const key of [StorageKeys.Invites, StorageKeys.Superlikes, StorageKeys.BoostProfile, StorageKeys.Shop])
    initialLocalStorage[key] = await load(key)
  begin()
  expect(balances()).toEqual([7, 3, 2, 500, 40])
  signedOut$.next({ userId, streamingJWT: '' })
  expect(balances()).toEqual(Array(5).fill(undefined))
})

it('keeps the balance from a server event when an older response arrives later', async () => {
  const path = /tariffication\/invites/
  backEnd.faults.delay({ path }, 100)
  me().invites = 7
  const fetched = outcomeOf(invites.actions.fetchInvitesBalance, undefined)
  await vi.waitFor(() => expect(backEnd.requests.find({ path })).toHaveLength(1))

  me().invites = 9
  changeInvites(backEnd.world, me(), -1)
  await vi.waitFor(() => expect(invites.store.invites.state).toMatchObject({ balance: 8, change: -1 }))
  me().invites = 1 // sets the balance that the late response will contain
  await fetched
  expect(invites.selectors.balance).toBe(8)

  await outcomeOf(invites.actions.fetchInvitesBalance, undefined)
  expect(invites.store.invites.state).toMatchObject({ balance: 1, change: 0 })
})

it('updates the two currencies, coins and leaves, from separate server events', async () => {
  Object.assign(me(), { coins: 500, leaves: 40 })
  changeCoins(backEnd.world, me(), -100)
  await vi.waitFor(() => expect(shop.selectors.balance).toBe(400))
  expect(shop.selectors.leavesBalance).toBeUndefined()
  backEnd.send(userId, { label: 'event.currencies.debited', payload: { currency: 'credits', balance: 3 } })
  changeLeaves(backEnd.world, me(), 60)
  await vi.waitFor(() => expect(shop.store.shop.state).toMatchObject({ balance: 400, leavesBalance: 100 }))
})

describe('a spotlight for the user’s profile', () => {
  const activation = { method: 'PUT', path: /owned\/tags$/ }
  const activate = () => outcomeOf(boosts.actions.activateBoostProfile, undefined)
  const state = () => boosts.store.boostProfile.state
  const lasts = 24 * 3600 * 1000

  beforeEach(async () => {
    me().boosts = 2
    await outcomeOf(boosts.actions.fetchBoostProfileBalance, undefined)
  })

  it('starts only once if the user presses the button twice', async () => {
    const outcomes = await Promise.all([activate(), activate()])
    expect(outcomes).toEqual(['done', 'abandoned'])
    expect(backEnd.requests.find(activation)).toHaveLength(1)
    expect(state().endTime - Date.now()).toBeCloseTo(lasts, -4)
    await vi.waitFor(() => expect(state().balance).toBe(1))

    const { endTime } = state()
    backEnd.send(userId, {
      label: 'event.users.tags.owned.changed',
      payload: { tag: 'crown', balance: 50, change: 50, ttl: '01:00:00' },
    })
    expect(await activate()).toBe('failed') // fails, because a spotlight is already active
    expect(state()).toMatchObject({ balance: 1, endTime, ttl: '1.00:00:00' })
  })

  it('counts as started after a server event, even without a response', async () => {
    backEnd.faults.silence(activation)
    const answered = activate()
    backEnd.send(userId, {
      label: 'event.users.tags.set',
      payload: { 'holder-id': '', 'user-id': userId, tag: 'boost' },
    })
    expect(await answered).toBe('done')
    expect(state().endTime).toBeGreaterThan(Date.now())
  })

  it('isn’t requested while its duration is unknown', async () => {
    end()
    for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
    begin()
    expect(await activate()).toBe('failed')
    await vi.waitFor(() => expect(state().ttl).toBe('1.00:00:00'))
    expect(backEnd.requests.find(activation)).toHaveLength(0)
  })
})
