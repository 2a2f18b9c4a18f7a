import { Window } from 'happy-dom'
import { act } from 'react'
import { expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { Session } from '@/core/session'
import { renderHook } from '@/hooks/testing/render-hook'
import { createTestShopper } from '@/models/benefits/testing/test-shopper'
import { useFetchShopData } from './use-fetch-shop-data'

type Shopper = Awaited<ReturnType<typeof createTestShopper>>

const phone = vi.hoisted(() => ({}) as Pick<Shopper, 'shop' | 'benefits'>)
vi.mock('@/context', () => ({ context: phone }))
vi.mock('@/hooks', async () => ({ ...(await import('@/hooks/use-stream')), useIsCharityOn: () => false }))
vi.mock('@react-navigation/native', async () => {
  const { createContext, useEffect } = await import('react')
  return { NavigationContext: createContext(undefined), useFocusEffect: useEffect }
})

const window = new Window()
Object.assign(globalThis, {
  document: window.document,
  window,
  addEventListener: () => {},
  removeEventListener: () => {},
})

const offers = { method: 'GET', path: /packages/ }

it('fetches the offers again once when an offer ends', async () => {
  Session.start({ trackAppOpen: () => {} })
  const shopper = await createTestShopper()
  Object.assign(phone, shopper)
  const { world, requests } = shopper.backEnd
  const price = () => shopper.benefits.selectors.packages['leaves-100']?.price
  world.offers.set('leaves-100', { price: 7, availableUntil: new Date(Date.now() + 2000).toISOString() })
  await shopper.lookAround()
  const readBefore = requests.find(offers).length

  const visit = renderHook(useFetchShopData)
  expect([price(), requests.find(offers).length]).toEqual([7, readBefore])

  vi.setSystemTime(Date.now() + 2000)
  world.offers.set('leaves-100', { price: 50 })
  await act(() => vi.waitFor(() => expect(price()).toBe(50)))
  visit.draw()
  expect(requests.find(offers)).toHaveLength(readBefore + 1)

  vi.useRealTimers()
  Session.stop()
  wsEvents.stop()
  await shopper.leave()
})

it('fetches the balances and gifts when the user opens the shop for the first time', async () => {
  const shopper = await createTestShopper()
  Object.assign(phone, shopper)
  const visit = renderHook(useFetchShopData)
  await act(() =>
    vi.waitFor(() => {
      const { balance, leavesBalance } = shopper.shop.selectors
      expect([balance, leavesBalance]).toEqual([shopper.me.coins, shopper.me.leaves])
      expect(shopper.benefits.selectors.dailyRewardsIds).not.toEqual([])
    }),
  )
  visit.leave()
  await shopper.leave()
})
