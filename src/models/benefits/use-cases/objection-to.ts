import { catchError, of, race, retryWhen, timer } from 'rxjs'
import type { Counted } from '@/api/rest/records'
import { NetInfo } from '@/core/net-info'
import { whileSomebodyWaits } from '@/core/tries'
import { SECOND } from '@/core/utilities/duration'
import type { Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { PurchaseOutcome } from '../benefits-state'
import { totalOf } from '../purchases'
import { type Fetch, heldOf, type Stock } from '../stocks'
import { fetchBenefitsAction } from './fetch-catalogue'
import { readAll } from './read-all'

const LONGEST_READING = 30 * SECOND
/** Whoever has too few coins isn't kept waiting by a slow connection. */
const LONGEST_CHECK = 5 * SECOND

const readFor = (time: number, fetch: Fetch) =>
  race(readAll([fetch]).pipe(retryWhen(whileSomebodyWaits)), timer(time)).pipe(catchError(() => of(undefined)))

/** Why a purchase isn't sent: nobody pays another price than the one shown, or more than there is. */
export const objectionTo = async (orders: Counted[], payment: Stock, { deps, request }: Work<BenefitsDeps>) => {
  if (NetInfo.connectionType === 'none') return PurchaseOutcome.Failed

  const total = totalOf(deps.getState(), orders)
  if (!deps.getState().areOffersRead) {
    await request<unknown>(() => readFor(LONGEST_READING, fetchBenefitsAction))
    const state = deps.getState()
    if (!state.areOffersRead || totalOf(state, orders) !== total) return PurchaseOutcome.Failed
  }

  const isShort = () => total <= 0 || heldOf(payment) < total
  if (!isShort()) return
  await request<unknown>(() => readFor(LONGEST_CHECK, payment.fetch)) // it may not have been read yet
  if (isShort()) return PurchaseOutcome.TooFewCoins
}
