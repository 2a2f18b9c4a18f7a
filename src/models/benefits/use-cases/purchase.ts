import { filter, first, forkJoin, map, race, retryWhen, switchMap, timer } from 'rxjs'
import type { ItemCount } from '@/api/rest/records'
import { statusOf } from '@/core/errors'
import { createUseCase } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { makeSure } from '@/core/make-sure'
import { retryUntilSuccess } from '@/core/retries'
import { inOrder, perKey, type Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { PurchaseOutcome } from '../benefits-state'
import { canOwnOnlyOnce, getShopPackageContent } from '../goods'
import type { OwnedGoods } from '../owned-goods'
import { findUnfinishedPurchase } from '../purchases'
import { trackPurchase } from '../track-purchase'
import { fetchBenefitsAction } from './fetch-catalogue'
import { findReasonNotToBuy, getOrderDetails } from './find-reason-not-to-buy'
import { runFetchActions } from './run-fetch-actions'

const { Bought, TooFewCoins, Failed } = PurchaseOutcome

/**
 * In ms. How long a purchase waits for the server events that report the new goods. After this time, the goods are
 * fetched.
 */
const LONGEST_DELIVERY = 5_000

interface NewPurchase {
  /** The screen creates this id, and passes it to `purchaseById` to find the purchase. */
  id: string
  /** The packages to buy. The user gets either all of them or none. */
  orders: ItemCount[]
  /** The price that the screen shows. If the current price is different, nothing is bought. */
  total: number | undefined
}

/** Returns the key of the purchase's queue. Purchases of leaves, for example, run one after another. */
const queueOf = ({ id, orders: [order] }: NewPurchase, { getState }: BenefitsDeps) => {
  const offer = getState().packages[order?.id ?? '']
  if (!offer || canOwnOnlyOnce(offer)) return id
  const { kind, id: treatId = '' } = getShopPackageContent(offer)
  return kind + treatId
}

/** Emits when the number of goods has grown, even if the user has spent some of them meanwhile. */
const grown$ = ({ count$, isSingle }: OwnedGoods) => {
  let least = isSingle ? 0 : Number.POSITIVE_INFINITY
  return count$.pipe(
    filter((count) => count !== undefined),
    first((count) => {
      const hasGrown = count > least
      least = Math.min(count, least)
      return hasGrown
    }),
  )
}

/**
 * Buys packages. If the result is unclear, fetches the user's goods to check whether the purchase has succeeded. A
 * wrong error message could make the user pay twice.
 */
export const { action: purchaseAction } = createUseCase(
  'benefits.purchase',
  perKey(
    queueOf,
    inOrder,
  )(async ({ id, orders, total }: NewPurchase, work: Work<BenefitsDeps>) => {
    const { deps, label, request, hasFailed } = work
    const packageIds = orders.map((order) => order.id)
    if (orders.length === 0 || findUnfinishedPurchase(deps.getState(), packageIds)) {
      deps.setPurchase(label, { id, orders, outcome: Failed })
      return hasFailed()
    }
    deps.setPurchase(label, { id, orders })

    const objection = await findReasonNotToBuy({ orders, total }, work)
    const { offers, payment, goods: stocks } = getOrderDetails(orders, deps)
    const end = (outcome: PurchaseOutcome, isLate = false) => {
      deps.setPurchase(label, { id, orders, outcome, isLate })
      if (outcome === Bought) trackPurchase(orders, offers)
      else hasFailed()
    }
    if (objection) return end(objection)

    const goods = request(() => forkJoin(stocks.map(grown$)))
    const haveGoodsCome = (patience = 0) =>
      request(() =>
        race(
          goods.then(() => true),
          timer(patience).pipe(map(() => false)),
        ),
      )

    const fetches = new Set([fetchBenefitsAction, payment.fetch, ...stocks.map(({ fetch }) => fetch)])
    const readGoods = () =>
      runFetchActions(fetches).pipe(
        retryWhen(retryUntilSuccess),
        switchMap(() => haveGoodsCome()),
      )
    let isLate = false
    const answer = await makeSure(work, {
      write: (me) => deps.apiPurchase(me, orders).pipe(map(({ status }) => status)),
      confirmed$: timer(LONGEST_DELIVERY).pipe(switchMap(() => goods.then(() => true))),
      check: () => {
        isLate = true
        return readGoods()
      },
      isClear: (error) => statusOf(error) === 400,
    }).catch(statusOf)
    if (answer === true) return end(Bought, isLate)
    if (answer === 400) {
      payment.fetch() // fetches the balance, because the phone's balance was wrong
      return end(TooFewCoins)
    }
    if (answer === 200) {
      if (await haveGoodsCome(LONGEST_DELIVERY)) return end(Bought)
      if (!stocks.some(({ isSingle }) => isSingle)) {
        // The goods are bought, but their number on the phone hasn't grown. So this fetches the current number.
        for (const fetch of fetches) fetch()
        return end(Bought, true)
      }
      if (await request(readGoods)) return end(Bought, true)
    }
    Logger.error({
      service: LoggerServices.Purchase,
      message: LoggerMessages.PurchaseBenefitError,
      payload: { level: 1, status: answer, packageIds },
    })
    end(Failed)
  }),
)
