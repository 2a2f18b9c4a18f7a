import { catchError, defer, first, forkJoin, map, of, race, switchMap, tap, timer } from 'rxjs'
import type { Counted } from '@/api/rest/records'
import { config } from '@/core/configuration'
import { statusOf } from '@/core/errors'
import { createUseCase, outcomeOf, patientRetry } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { inOrder, perKey, type Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { PurchaseOutcome } from '../benefits-state'
import { isOwnershipKnown, openPurchaseOf } from '../purchases'
import { type Fetch, type Stock, stockOf } from '../stocks'
import { trackPurchase } from '../track-purchase'
import { fetchBenefitsAction } from './fetch-catalogue'

const { Bought, TooFewCoins, Failed } = PurchaseOutcome

/** The goods come as events, a moment after the answer. */
const LONGEST_DELIVERY = 5_000

interface NewPurchase {
  /** The screen's own: `purchaseById` tells under it how the purchase goes. */
  id: string
  /** Several are bought together or not at all. */
  orders: Counted[]
}

/**
 * More leaves, treats or powers than before are the goods of the purchase under way, so each kind is bought one after the
 * other. Skins and outfits speak for themselves.
 */
const queueOf = ({ id, orders }: NewPurchase) =>
  /^(leaves|consumable|invite|superlike|boost)-/.exec(orders[0]?.id ?? '')?.[1] ?? id

/** Emits when there is more than at the beginning. */
const grown$ = ({ count$, isSingle }: Stock) => {
  let before = isSingle ? 0 : undefined
  return count$.pipe(
    first((count) => {
      before ??= count
      return count > before
    }),
  )
}

const noAnswer = () => undefined

const readAll = (fetches: Fetch[]) =>
  defer(() => Promise.all(fetches.map((fetch) => outcomeOf(fetch, undefined)))).pipe(
    tap((outcomes) => {
      if (outcomes.some((outcome) => outcome !== 'done')) throw new Error('Not everything could be read')
    }),
  )

/**
 * Buys packages, with one payment however it goes. The back end's refusal is clear, and so is the arrival of the goods.
 * In any other case it is asked what the user owns and what is on sale, before anything is called a failure.
 */
export const { action: purchaseAction } = createUseCase(
  'benefits.purchase',
  perKey(
    queueOf,
    inOrder,
  )(async ({ id, orders }: NewPurchase, { deps, label, request, hasFailed }: Work<BenefitsDeps>) => {
    const state = deps.getState()
    const packageIds = orders.map((order) => order.id)
    const offers = packageIds.flatMap((packageId) => state.packages[packageId] ?? [])

    const end = (outcome: PurchaseOutcome, isLate = false) => {
      deps.setPurchase(label, { id, orders, outcome, isLate })
      if (outcome === Bought) trackPurchase(orders, offers)
      else hasFailed()
    }
    const isAllOnSale = offers.length === orders.length && offers.every((offer) => isOwnershipKnown(state, offer))
    if (!isAllOnSale || openPurchaseOf(state, packageIds)) return end(Failed)
    deps.setPurchase(label, { id, orders })

    const stocks = offers.map(({ benefits }) => stockOf(benefits, deps.stocks))
    const goods = request(() => forkJoin(stocks.map(grown$)))
    const haveGoodsCome = (patience = 0) =>
      request(() =>
        race(
          goods.then(() => true),
          timer(patience).pipe(map(() => false)),
        ),
      )

    const status = await request((me) =>
      race(
        deps.apiPurchase(me, orders).pipe(
          map((answer) => answer.status),
          catchError((error) => of(statusOf(error))),
        ),
        timer(LONGEST_DELIVERY).pipe(switchMap(() => goods.then(noAnswer))), // it may be lost
        timer(config.config.networkTimeout).pipe(map(noAnswer)),
      ),
    )
    if (status === 400) {
      deps.stocks.coins().fetch() // the balance shown was wrong
      return end(TooFewCoins)
    }
    if (await haveGoodsCome(status === 200 ? LONGEST_DELIVERY : 0)) return end(Bought)

    const fetches = new Set([fetchBenefitsAction, deps.stocks.coins().fetch, ...stocks.map(({ fetch }) => fetch)])
    const isKnown = await request(() => readAll([...fetches]), patientRetry).then(
      () => true,
      () => false,
    )
    if ((await haveGoodsCome()) || (status === 200 && !isKnown)) return end(Bought, true)
    Logger.error({
      service: LoggerServices.Purchase,
      message: LoggerMessages.PurchaseBenefitError,
      payload: { level: 1, status, packageIds },
    })
    end(Failed)
  }),
)
