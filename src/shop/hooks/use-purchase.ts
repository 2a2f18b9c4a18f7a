import { useEffect, useRef, useState } from 'react'
import type { ItemCount } from '@/api/rest/records'
import { READING_TIME_BEFORE_PRESS } from '@/components/touch/touches'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import { useStream } from '@/hooks/use-stream'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { randomUUID } from '@/platform/device/random-uuid'
import { useRefreshExpiredOffers } from './use-refresh-expired-offers'

const purchaseOf = (id: string) => context.benefits.selectors.purchaseById(id)

/**
 * The outcomes of a purchase that a screen can show. A changed price isn't among them, because the screen shows the new
 * price.
 */
export type ShownPurchaseOutcome = Exclude<PurchaseOutcome, PurchaseOutcome.PriceChanged>

const shownOf = (outcome?: PurchaseOutcome): ShownPurchaseOutcome | undefined =>
  outcome === PurchaseOutcome.PriceChanged ? undefined : outcome

/**
 * Returns a function that checks whether prices changed within the last second. If so, the user has probably pressed
 * for the old price.
 */
const useAreOffersNew = () => {
  const packages = useStream(context.benefits.selectors.packages$)
  const discount = useStream(context.benefits.selectors.customizationsDiscount$)
  const shown = useRef({ packages, discount })
  const changedAt = useRef(0)
  useEffect(() => {
    const before = shown.current
    if (packages === before.packages && discount === before.discount) return
    shown.current = { packages, discount }
    changedAt.current = Date.now()
  }, [packages, discount])
  return () => !hasTimePassed(changedAt.current, READING_TIME_BEFORE_PRESS)
}

/**
 * Returns the state of a purchase, and a function that buys. Pass the ids of packages that other screens sell, too.
 * `isOpen` is then true while any screen buys one of them.
 */
export const usePurchase = (packageIds: readonly string[] = []) => {
  useRefreshExpiredOffers() // updates the price on the screen when a sale ends
  const areOffersNew = useAreOffersNew()
  const wanted = packageIds.join()
  const [id, setId] = useState('')
  const newestId = useRef(id) // detects a quick second press, which can come before the next render
  const ended = useStream(context.benefits.selectors.purchaseById$(id))?.outcome
  const open = useStream(context.benefits.selectors.openPurchaseOf$(wanted))
  const isTakenOver = !id && open && packageIds.every((wantedId) => open.orders.some((order) => order.id === wantedId))
  if (isTakenOver) setId(open.id)

  const follow = (next: string) => {
    newestId.current = next
    setId(next)
  }

  return {
    isOpen: open !== undefined || (id !== '' && !ended),
    outcome: shownOf(ended),
    /**
     * Buys the orders if `total` is the current price. Resolves with the outcome, or with undefined if there is nothing
     * to show.
     */
    buy: async (orders: ItemCount[], total: number | undefined) => {
      if (areOffersNew()) return
      const isOwnOpen = newestId.current && !purchaseOf(newestId.current)?.outcome
      if (isOwnOpen || context.benefits.selectors.openPurchaseOf(wanted)) return
      const next = randomUUID()
      follow(next)
      await outcomeOf(context.benefits.actions.purchase, { id: next, orders, total })
      const purchase = purchaseOf(next)
      const outcome = shownOf(purchase?.outcome)
      return outcome && { outcome, isLate: purchase?.isLate }
    },
    /** Call this when the user has seen the outcome. */
    forget: () => follow(''),
  }
}
