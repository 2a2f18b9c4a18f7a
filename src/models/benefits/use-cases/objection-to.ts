import { race, timer } from 'rxjs'
import type { Counted } from '@/api/rest/records'
import { NetInfo } from '@/core/net-info'
import type { Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { PurchaseOutcome } from '../benefits-state'
import { totalOf } from '../purchases'
import { heldOf, type Stock } from '../stocks'
import { fetchBenefitsAction } from './fetch-catalogue'
import { readAll } from './read-all'

/** Whoever has too few coins isn't kept waiting by a slow connection. */
const LONGEST_CHECK = 5_000

/** Why a purchase isn't sent: nobody pays another price than the one shown, or more than there is. */
export const objectionTo = async (orders: Counted[], payment: Stock, { deps, request }: Work<BenefitsDeps>) => {
  if (NetInfo.connectionType === 'none') return PurchaseOutcome.Failed

  const total = totalOf(deps.getState(), orders)
  if (!deps.getState().areOffersRead) {
    await request(() => readAll([fetchBenefitsAction], 3)).catch(() => {})
    const state = deps.getState()
    if (!state.areOffersRead || totalOf(state, orders) !== total) return PurchaseOutcome.Failed
  }

  const isShort = () => total <= 0 || heldOf(payment) < total
  if (!isShort()) return
  const check = () => race(readAll([payment.fetch], 1), timer(LONGEST_CHECK))
  await request<unknown>(check).catch(() => {}) // it may not have been read yet
  if (isShort()) return PurchaseOutcome.TooFewCoins
}
