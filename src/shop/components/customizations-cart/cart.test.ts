import { Window } from 'happy-dom'
import { act } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { outcomeOf } from '@/core/framework'
import { renderHook } from '@/hooks/testing/render-hook'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { addPriceToCustomization } from '@/models/benefits/prices'
import { createTestShopper } from '@/models/benefits/testing/test-shopper'
import { createTotemsConfig } from '@/resources/catalogues/totems-config'
import { usePurchaseItems } from './use-purchase-items'

type Shopper = Awaited<ReturnType<typeof createTestShopper>>

const phone = vi.hoisted(() => ({}) as Pick<Shopper, 'shop' | 'benefits'>)
vi.mock('@/context', () => ({ context: phone }))
vi.mock('@/hooks', async () => ({
  ...(await import('@/hooks/goods')),
  ...(await import('@/shop/hooks/use-purchase')),
  ...(await import('@/hooks/use-stream')),
}))

const purchases = { method: 'POST', path: /\/packages\/purchase/ }
const eyes = 'eyes-neon'
const cherry = 'accessories-cherry'
const room = 'rooms-sleep'
const free = 'skinTones-cosmo'

// Defines only the browser globals that React needs. The stand-in server in this process needs Node's own globals.
const window = new Window()
Object.assign(globalThis, { document: window.document, window })

let shopper: Shopper
const tracked = vi.spyOn(Annals, 'trackEvent')

beforeEach(async () => {
  shopper = await createTestShopper()
  Object.assign(phone, shopper)
  shopper.me.coins = 700
  for (const [id, price] of [
    [eyes, 230],
    [cherry, 105],
    [room, 400],
  ] as const) {
    shopper.backEnd.world.offers.set(`outfit-${id}`, { price })
  }
  await shopper.lookAround()
  tracked.mockClear()
})
afterEach(async () => {
  wsEvents.stop()
  await shopper.leave()
})

const tryOn = (...ids: string[]) => {
  for (const item of createTotemsConfig('/').customization.outfits) {
    if (!ids.includes(item.id)) continue
    const priced = addPriceToCustomization(item, shopper.benefits.selectors.customizationPrices)
    shopper.shop.actions.applyCustomizationItem({ item: priced })
  }
}
const openCart = () => {
  const cart = renderHook(() => usePurchaseItems())
  return { cart, ids: () => cart.now.items.map(({ id }) => id).sort() }
}
const buyElsewhere = (id: string) =>
  outcomeOf(shopper.benefits.actions.purchase, { id, orders: [{ id: `outfit-${id}`, count: 1 }], total: 230 })
const triedOn = () => shopper.shop.selectors.appliedCustomizationItems.map(({ id }) => id)

it('buys all tried-on items with one payment', async () => {
  tryOn(eyes, cherry, free)
  const { cart, ids } = openCart()
  expect([ids(), cart.now.bill]).toMatchObject([[cherry, eyes], { discount: 15, finalPrice: 284 }])

  shopper.backEnd.faults.delay(purchases, 50)
  await act(async () => {
    const presses = [cart.now.buyItems(), cart.now.buyItems()]
    expect(tracked).not.toHaveBeenCalled()
    tryOn(room) // the purchase has already begun, so this item isn't bought
    await Promise.all(presses)
  })

  expect(cart.now).toMatchObject({ outcome: PurchaseOutcome.Bought, bill: { finalPrice: 284 } })
  expect([shopper.me.coins, shopper.backEnd.requests.find(purchases).length, triedOn()]).toEqual([416, 1, [room]])
  expect(tracked.mock.calls).toMatchObject([
    [AnnalsEvents.PurchasedOutfitsShoppingBag, { discount: 15, finalPrice: 284, outfits: [{}, {}] }],
  ])
  act(() => cart.now.forget())
  expect(ids()).toEqual([room])
})

it('doesn’t buy an item again while it is being bought', async () => {
  tryOn(eyes, cherry)
  const { cart, ids } = openCart()
  shopper.backEnd.faults.delay(purchases, 50)
  await act(async () => {
    const bought = buyElsewhere(eyes)
    await vi.waitFor(() => expect(shopper.backEnd.requests.find(purchases)).toHaveLength(1))
    await cart.now.buyItems()
    await bought
  })
  expect([shopper.me.coins, shopper.me.ownedItems.filter((id) => [eyes, cherry].includes(id)).sort()]).toEqual([
    700 - 230 - 105,
    [cherry, eyes],
  ])
  act(() => cart.now.forget())
  expect(ids()).toEqual([])
})

it.each([
  ['the user has too few coins', PurchaseOutcome.TooFewCoins, () => (shopper.me.coins = 283)],
  ['the server responds with an error', PurchaseOutcome.Failed, () => shopper.backEnd.faults.fail(purchases, 500, 1)],
])('keeps the tried-on items in the cart if %s', async (_, outcome, spoil) => {
  tryOn(eyes, cherry)
  const { cart, ids } = openCart()
  spoil()
  await act(() => cart.now.buyItems())
  expect([cart.now.outcome, ids(), tracked.mock.calls]).toEqual([outcome, [cherry, eyes], []])
})
