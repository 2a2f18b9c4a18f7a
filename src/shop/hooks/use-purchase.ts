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

/** Which a screen has to tell. After a change of the price it only shows the new one. */
export type ShownPurchaseOutcome = Exclude<PurchaseOutcome, PurchaseOutcome.PriceChanged>

const shownOf = (outcome?: PurchaseOutcome): ShownPurchaseOutcome | undefined =>
  outcome === PurchaseOutcome.PriceChanged ? undefined : outcome

/** Tells whether nobody can have read yet what something costs: a press right then is for what stood there before. */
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
 * What a screen buys, and how that goes. It hears of no other purchase. For skins and outfits it names their packages:
 * it waits while another screen's purchase of one of them is open, and takes over one of all of them, with its outcome.
 */
export const usePurchase = (packageIds: readonly string[] = []) => {
  useRefreshExpiredOffers() // who shows a price keeps it true
  const areOffersNew = useAreOffersNew()
  const wanted = packageIds.join()
  const [id, setId] = useState('')
  const newestId = useRef(id) // two presses may come before the next drawing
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
     * For the price that the screen shows, or not at all. Resolves with how that ended; with nothing when there was no
     * purchase, or its user has left.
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
    /** The outcome has been seen. */
    forget: () => follow(''),
  }
}
