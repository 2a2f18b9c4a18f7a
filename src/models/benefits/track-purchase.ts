import type { BenefitPackage, ItemCount } from '@/api/rest/records'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { ConsumableCurrency } from '@/core/enums'

/** The analytics events for some kinds of packages. The keys are parts of package ids. */
const eventsByKind = {
  boost: AnnalsEvents.BuyBoosts,
  invite: AnnalsEvents.BuyInvites,
  superlike: AnnalsEvents.BuySuperlikes,
  skin: AnnalsEvents.BuySkin,
} as const

/** Tracks the purchase of a single package. The shopping bag tracks its purchases itself. */
export const trackPurchase = (orders: ItemCount[], [offer]: BenefitPackage[]) => {
  const [order] = orders
  if (!order || !offer || orders.length > 1) return
  const fields = { benefitId: order.id, count: order.count }
  for (const [kind, event] of Object.entries(eventsByKind)) {
    if (order.id.includes(kind)) Annals.trackEvent(event, fields)
  }
  if (offer.priceCurrency === ConsumableCurrency.Leaves) Annals.trackEvent(AnnalsEvents.BuyForLeaves, fields)
  Annals.trackEvent(AnnalsEvents.Buy, fields)
}
