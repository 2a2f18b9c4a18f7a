import { catchError, of, race, retryWhen, timer } from 'rxjs'
import type { ItemCount } from '@/api/rest/records'
import { ConsumableCurrency } from '@/core/enums'
import { NetInfo } from '@/core/net-info'
import { retryForHalfMinute } from '@/core/retries'
import { MINUTE, SECOND } from '@/core/utilities/duration'
import { isOfferAvailable } from '@/core/utilities/prices'
import type { Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { type BenefitsState, PurchaseOutcome } from '../benefits-state'
import { type FetchAction, getOwnedCount, getOwnedGoods, type OwnedGoods } from '../owned-goods'
import { getTotalPrice } from '../purchases'
import { fetchBenefitsAction } from './fetch-catalogue'
import { runFetchActions } from './run-fetch-actions'

const { TooFewCoins, PriceChanged, Failed } = PurchaseOutcome

/** In ms. How long a purchase waits for the prices, and then for the balances. */
const LONGEST_READING = 30 * SECOND
/** In ms. If the balance is too low, a purchase waits this long for a newer balance. */
const LONGEST_CHECK = 5 * SECOND

/** Runs the fetches with retries, for at most `time` ms. Ignores errors. */
const readFor = (time: number, fetches: FetchAction[]) =>
  race(runFetchActions(fetches).pipe(retryWhen(retryForHalfMinute)), timer(time)).pipe(catchError(() => of(undefined)))

const areOffersFresh = ({ offersReadAt, packages }: BenefitsState) =>
  Math.abs(Date.now() - offersReadAt) < MINUTE &&
  Object.values(packages).every((offer) => !offer || isOfferAvailable(offer))

const isUnknown = (stock: OwnedGoods) => getOwnedCount(stock) === undefined

/** Returns the ordered packages, the balance that pays for them, and how many of these goods the user already has. */
export const getOrderDetails = (orders: readonly ItemCount[], { getState, stocks }: BenefitsDeps) => {
  const { packages } = getState()
  const offers = orders.flatMap(({ id }) => packages[id] ?? [])
  const isForLeaves = offers[0]?.priceCurrency === ConsumableCurrency.Leaves
  return {
    offers,
    payment: isForLeaves ? stocks.leaves() : stocks.coins(),
    goods: offers.map((offer) => getOwnedGoods(offer, stocks)),
  }
}

interface Wish {
  orders: ItemCount[]
  /** The price that the screen shows. */
  total: number | undefined
}

/**
 * Checks prices, balances and owned goods before a purchase. Resolves with the reason why the user can't buy, or with
 * undefined.
 */
export const findReasonNotToBuy = async ({ orders, total }: Wish, { deps, request }: Work<BenefitsDeps>) => {
  if (NetInfo.connectionType === 'none') return Failed

  if (!areOffersFresh(deps.getState())) {
    await request<unknown>(() => readFor(LONGEST_READING, [fetchBenefitsAction]))
    if (!areOffersFresh(deps.getState())) return Failed
  }
  const { payment, goods } = getOrderDetails(orders, deps)
  const unknown = [payment, ...goods].filter(isUnknown)
  if (unknown.length > 0) {
    await request<unknown>(() => readFor(LONGEST_READING, [...new Set(unknown.map(({ fetch }) => fetch))]))
    if (unknown.some(isUnknown)) return Failed
  }

  const price = getTotalPrice(deps.getState(), orders)
  if (price === undefined) return Failed
  if (price !== total || goods.some((stock) => stock.isSingle && getOwnedCount(stock))) return PriceChanged

  const isShort = () => price <= 0 || (getOwnedCount(payment) ?? 0) < price
  if (!isShort()) return
  // Fetches the balance again before the purchase fails, because the balance may be higher by now.
  await request<unknown>(() => readFor(LONGEST_CHECK, [payment.fetch]))
  if (isShort()) return TooFewCoins
}
