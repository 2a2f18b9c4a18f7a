import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { outcomeOf } from '@/core/framework'
import { ownerChanged$ } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import { PurchaseOutcome } from './benefits-state'
import { aShopper } from './testing/shopper'

const { Bought, TooFewCoins, Failed } = PurchaseOutcome
const purchases = { method: 'POST', path: /\/packages\/purchase/ }
const eyes = 'outfit-eyes-neon'
const leaves = 'leaves-100'

let shopper: Awaited<ReturnType<typeof aShopper>>

beforeEach(async () => {
  shopper = await aShopper()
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
const buy = (...packageIds: string[]) => {
  lastId += 1
  const id = `purchase-${lastId}`
  const orders = packageIds.map((packageId) => ({ id: packageId, count: 1 }))
  return { id, ended: outcomeOf(shopper.benefits.actions.purchase, { id, orders }) }
}
/** Lets time pass when the back end has had the purchase. */
const buyAndWait = async (milliseconds: number, packageId: string) => {
  const before = sent()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
  const purchase = buy(packageId)
  while (sent() === before) await new Promise(setImmediate)
  for (let turn = 0; turn < 100; turn += 1) await new Promise(setImmediate)
  expect(outcome(purchase.id)).toBeUndefined()
  vi.advanceTimersByTime(milliseconds)
  vi.useRealTimers()
  return purchase
}
const outcome = (id: string) => shopper.benefits.selectors.purchaseById(id)?.outcome
const sent = () => shopper.backEnd.requests.find(purchases).length
const ownsEyes = () => shopper.benefits.selectors.userTotemCustomizationsById['eyes-neon']?.available

it('buys with one payment, and the goods are there when it says so', async () => {
  const { id, ended } = buy(eyes)
  expect(shopper.benefits.selectors.openPurchaseOf([eyes])?.id).toBe(id)
  expect(await ended).toBe('done')
  expect([outcome(id), ownsEyes(), sent(), shopper.me.coins]).toEqual([Bought, true, 1, 170])
})

it('has one open purchase for what is owned once, and as many as are wanted for anything else', async () => {
  shopper.backEnd.faults.delay(purchases, 50)
  const [first, second, bundle] = [buy(eyes), buy(eyes), buy('outfit-eyes-crush', eyes)]
  expect(shopper.benefits.selectors.openPurchaseOf([eyes])?.id).toBe(first.id)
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

it('tells too few coins from everything else that may go wrong', async () => {
  shopper.me.coins = 100
  const poor = buy(eyes)
  await poor.ended
  expect(outcome(poor.id)).toBe(TooFewCoins)

  shopper.backEnd.faults.fail(purchases, 500, 1)
  const unlucky = buy(eyes)
  await unlucky.ended
  expect(outcome(unlucky.id)).toBe(Failed)
})

describe('asks what is owned and what is on sale', () => {
  it('when it is owned already: bought on another phone, or with an answer that was lost', async () => {
    shopper.me.ownedItems.push('eyes-neon')
    const { id, ended } = buy(eyes)
    await ended
    expect([outcome(id), ownsEyes(), shopper.me.coins]).toEqual([Bought, true, 300])
  })

  it('when it is no longer on sale', async () => {
    shopper.backEnd.world.offers.set(eyes, { availableUntil: '2020-01-01T00:00:00Z' })
    const { id, ended } = buy(eyes)
    await ended
    expect(outcome(id)).toBe(Failed)
    expect(shopper.benefits.selectors.packages).not.toHaveProperty(eyes)
  })

  it('when the goods don’t follow the answer in time', async () => {
    wsEvents.stop()
    const { id, ended } = await buyAndWait(5_000, eyes)
    await ended
    expect([outcome(id), ownsEyes(), sent()]).toEqual([Bought, true, 1])
  })

  it('when no answer comes, and then knows what happened', async () => {
    shopper.backEnd.faults.loseAnswer(purchases)
    wsEvents.stop()
    const lost = await buyAndWait(15_000, eyes)
    await lost.ended
    expect([outcome(lost.id), ownsEyes()]).toEqual([Bought, true])

    shopper.backEnd.faults.silence(purchases)
    const unheard = await buyAndWait(15_000, leaves)
    await unheard.ended
    expect([outcome(unheard.id), shopper.me.coins]).toEqual([Failed, 170])
  })
})

it('takes the goods for the answer when that is lost', async () => {
  shopper.backEnd.faults.loseAnswer(purchases)
  const { id, ended } = await buyAndWait(5_000, leaves)
  await ended
  expect([outcome(id), sent()]).toEqual([Bought, 1])
})

it('tells the next person nothing of the last one’s purchase, and loses nothing', async () => {
  shopper.backEnd.faults.delay(purchases, 50)
  const { id, ended } = buy(eyes)
  const { userId } = shopper
  shopper.userId = ''
  wsEvents.stop()
  ownerChanged$.next()
  signedOut$.next({ userId, streamingJWT: '' })
  expect(await ended).toBe('abandoned')
  await vi.waitFor(() => expect(shopper.me.coins).toBe(170))
  expect([outcome(id), ownsEyes()]).toEqual([undefined, undefined])

  shopper.userId = userId
  expect(await buy(eyes).ended).toBe('failed') // nobody knows yet what is owned
  await shopper.lookAround()
  expect([ownsEyes(), sent()]).toEqual([true, 1])
})
