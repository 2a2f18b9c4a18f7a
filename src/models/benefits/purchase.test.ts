import { setTimeout } from 'node:timers/promises'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { outcomeOf } from '@/core/framework'
import { serverReachable$ } from '@/core/retries'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import { changeLeaves } from '../../../server/world/wallet'
import { PurchaseOutcome } from './benefits-state'
import { getTotalPrice } from './purchases'
import { createTestShopper } from './testing/test-shopper'

const { Bought, TooFewCoins, PriceChanged, Failed } = PurchaseOutcome
const purchases = { method: 'POST', path: /\/packages\/purchase/ }
const eyes = 'outfit-eyes-neon'
const leaves = 'leaves-100'

let shopper: Awaited<ReturnType<typeof createTestShopper>>

beforeEach(async () => {
  shopper = await createTestShopper()
  shopper.me.coins = 300
  shopper.backEnd.world.offers.set(eyes, { price: 130 }).set(leaves, { price: 60 })
  await shopper.lookAround()
})
afterEach(async () => {
  vi.useRealTimers()
  wsEvents.stop()
  await shopper.leave()
})

let lastId = 0
/** Buys packages. `seen` is the price on the screen, if it differs from the current price. */
const buy = (packageIds: string | string[], seen?: number) => {
  lastId += 1
  const id = `purchase-${lastId}`
  const orders = [packageIds].flat().map((packageId) => ({ id: packageId, count: 1 }))
  const total = seen ?? getTotalPrice(shopper.benefits.store.benefits.state, orders)
  return { id, ended: outcomeOf(shopper.benefits.actions.purchase, { id, orders, total }) }
}
/** Advances the fake clock in steps, so that the server can respond between two steps. */
const pass = async (milliseconds: number) => {
  for (let left = milliseconds; left > 0; left -= 2_500) {
    vi.advanceTimersByTime(Math.min(left, 2_500))
    await setTimeout(5)
  }
}
/**
 * Buys a package, and waits until the server has received the request. Then advances the fake clock by `milliseconds`.
 */
const buyAndWait = async (milliseconds: number, packageId: string) => {
  const before = sent()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
  const purchase = buy(packageId)
  while (sent() === before) await setTimeout(1)
  await setTimeout(20)
  await pass(milliseconds - 1)
  expect(outcome(purchase.id)).toBeUndefined()
  await pass(1)
  return purchase.id
}
const whenEnded = async (id: string, step = 1) => {
  while (!outcome(id)) await pass(step)
  return outcome(id)
}
const outcome = (id: string) => shopper.benefits.selectors.purchaseById(id)?.outcome
const sent = () => shopper.backEnd.requests.find(purchases).length
const ownsEyes = () => shopper.benefits.selectors.userTotemCustomizationsById['eyes-neon']?.available

it('a purchase takes the coins only once', async () => {
  const { id, ended } = buy(eyes)
  expect(shopper.benefits.selectors.openPurchaseOf(eyes)?.id).toBe(id)
  expect(await ended).toBe('done')
  expect([outcome(id), ownsEyes(), sent(), shopper.me.coins]).toEqual([Bought, true, 1, 170])
})

it('allows only one purchase of the same outfit item at a time', async () => {
  shopper.backEnd.faults.delay(purchases, 50)
  const [first, second, bundle] = [buy(eyes), buy(eyes), buy(['outfit-eyes-crush', eyes])]
  expect(shopper.benefits.selectors.openPurchaseOf(eyes)?.id).toBe(first.id)
  const packs = [buy(leaves), buy(leaves)]
  await Promise.all([first, second, bundle, ...packs].map(({ ended }) => ended))

  expect([first, second, bundle, ...packs].map(({ id }) => outcome(id))).toEqual([
    Bought,
    Failed,
    Failed,
    Bought,
    Bought,
  ])
  expect(shopper.me.coins).toBe(300 - 130 - 60 - 60)
  expect(shopper.shop.selectors.leavesBalance).toBe(shopper.me.leaves)
})

it('a failed purchase shows whether the user had too few coins', async () => {
  shopper.me.coins = 100
  const refused = buy(eyes)
  await refused.ended
  await vi.waitFor(() => expect(shopper.shop.selectors.balance).toBe(100))
  const unsent = buy(eyes)
  await unsent.ended
  expect([outcome(refused.id), outcome(unsent.id), sent()]).toEqual([TooFewCoins, TooFewCoins, 1])

  shopper.me.coins = 300 // raises the balance on the server, but not yet on the phone

  shopper.backEnd.faults.fail(purchases, 500, 1)
  const unlucky = buy(eyes)
  await unlucky.ended
  expect(outcome(unlucky.id)).toBe(Failed)
})

describe('a purchase at an outdated price', () => {
  const price = () => shopper.benefits.selectors.packages[leaves]?.price
  const raise = () => shopper.backEnd.world.offers.set(leaves, { price: 90 })

  it.each([
    ['a minute', () => vi.setSystemTime(Date.now() + 61_000)],
    ['an outage', () => serverReachable$.next()],
    ['the end of a sale', () => vi.setSystemTime(Date.now() + 10_000)],
  ])('is refused after %s', async (_, pass) => {
    const availableUntil = new Date(Date.now() + 5_000).toISOString()
    shopper.backEnd.world.offers.set(leaves, { price: 60, availableUntil })
    await shopper.lookAround()
    raise()
    pass()
    const first = buy(leaves, 60)
    await first.ended
    expect([outcome(first.id), sent(), price()]).toEqual([PriceChanged, 0, 90])

    const second = buy(leaves, 90)
    await second.ended
    expect([outcome(second.id), shopper.me.coins]).toEqual([Bought, 210])
  })
})

it('a purchase updates old prices and balances before it is sent', async () => {
  await shopper.leave()
  // Two more superlikes were bought on another phone.
  initialLocalStorage[StorageKeys.Superlikes] = { balance: 1, isKnown: true }
  shopper = await createTestShopper()
  Object.assign(shopper.me, { coins: 300, superlikes: 3 })
  const power = shopper.benefits.selectors.packagesIds.find((id) => id.includes('superlike')) ?? ''
  shopper.backEnd.world.offers.set(power, { price: 77 })
  const builtIn = buy(power)
  await builtIn.ended
  expect([outcome(builtIn.id), sent()]).toEqual([PriceChanged, 0])

  shopper.backEnd.faults.fail(purchases, 500)
  const unlucky = buy(power)
  await unlucky.ended
  expect([outcome(unlucky.id), sent()]).toEqual([Failed, 1])
})

describe('a purchase fetches the prices and the user’s goods again', () => {
  it('when the user has already bought the item on another phone', async () => {
    shopper.me.ownedItems.push('eyes-neon')
    const { id, ended } = buy(eyes)
    await ended
    expect([outcome(id), ownsEyes(), shopper.me.coins]).toEqual([Bought, true, 300])
  })

  it('when the item can no longer be bought', async () => {
    shopper.backEnd.world.offers.set(eyes, { availableUntil: '2020-01-01T00:00:00Z' })
    const { id, ended } = buy(eyes)
    await ended
    expect(outcome(id)).toBe(Failed)
    expect(shopper.benefits.selectors.packages).not.toHaveProperty(eyes)
  })

  it('when no server event reports the item within 5 seconds', async () => {
    wsEvents.stop()
    expect(await whenEnded(await buyAndWait(5_000, eyes))).toBe(Bought)
    expect([ownsEyes(), sent()]).toEqual([true, 1])
  })

  it('when the server doesn’t respond', async () => {
    shopper.backEnd.faults.loseAnswer(purchases)
    wsEvents.stop()
    expect(await whenEnded(await buyAndWait(5_000, eyes))).toBe(Bought)
    expect(ownsEyes()).toBe(true)

    shopper.backEnd.faults.silence(purchases)
    expect(await whenEnded(await buyAndWait(60_000, leaves))).toBe(Failed)
    expect(shopper.me.coins).toBe(170)
  })

  it('until the server responds after an outage', async () => {
    shopper.backEnd.faults.loseAnswer(purchases)
    wsEvents.stop()
    const endOutage = shopper.backEnd.faults.fail({ method: 'GET' }, 500)
    const id = await buyAndWait(180_000, leaves)
    endOutage()
    expect(await whenEnded(id, 2_500)).toBe(Bought)
    expect([sent(), shopper.me.coins]).toEqual([1, 240])
  })
})

it('waits for a slow response to a purchase', async () => {
  const answer = shopper.backEnd.faults.hold(purchases)
  const id = await buyAndWait(25_000, leaves)
  answer()
  expect(await whenEnded(id)).toBe(Bought)
  expect([sent(), shopper.me.coins]).toEqual([1, 240])
})

it('completes a purchase even if the phone’s old balance was too high', async () => {
  shopper.me.leaves = 1_000
  await outcomeOf(shopper.shop.actions.fetchLeavesBalance, undefined)
  shopper.me.leaves = 0
  expect(await whenEnded(await buyAndWait(5_000, leaves))).toBe(Bought)
  expect(shopper.shop.selectors.leavesBalance).toBe(100)
})

it('completes a purchase of leaves, a currency, even without a response', async () => {
  shopper.backEnd.faults.loseAnswer(purchases)
  const letGo = shopper.backEnd.faults.hold(purchases)
  const id = await buyAndWait(2_500, leaves)
  changeLeaves(shopper.backEnd.world, shopper.me, -100)
  await vi.waitFor(() => expect(shopper.shop.selectors.leavesBalance).toBe(80))
  letGo()
  expect(await whenEnded(id, 500)).toBe(Bought)
  expect(sent()).toBe(1)
})

it('hides an unfinished purchase from the next user', async () => {
  shopper.backEnd.faults.delay(purchases, 50)
  const { id, ended } = buy(eyes)
  await vi.waitFor(() => expect(sent()).toBe(1))
  const { userId } = shopper
  shopper.userId = ''
  wsEvents.stop()
  signedInUserChanged$.next()
  signedOut$.next({ userId, streamingJWT: '' })
  expect(await ended).toBe('abandoned')
  await vi.waitFor(() => expect(shopper.me.coins).toBe(170))
  expect([outcome(id), ownsEyes()]).toEqual([undefined, undefined])

  shopper.userId = userId
  expect(await buy(eyes).ended).toBe('failed') // fails, because the user already owns the item
  await shopper.lookAround()
  expect([ownsEyes(), sent()]).toEqual([true, 1])
})
