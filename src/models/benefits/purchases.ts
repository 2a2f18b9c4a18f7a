import type { BenefitPackage, Counted } from '@/api/rest/records'
import { bundlePrice } from '@/core/utilities/prices'
import type { BenefitsState } from './benefits-state'
import { isOwnedOnce, kindOf } from './goods'

/** Until it is known what somebody owns, it can't be told what there is to buy. */
export const isOwnershipKnown = (state: BenefitsState, offer: BenefitPackage) => {
  const kind = kindOf(offer)
  if (kind === 'customization') return state.areCustomizationsKnown
  return kind === 'skin' ? state.areSkinsKnown : true
}

/** In one currency. Items of outfits cost less together. */
export const totalOf = ({ packages, customizationsDiscount }: BenefitsState, orders: readonly Counted[]) => {
  const itemPrices: number[] = []
  let total = 0
  for (const { id, count } of orders) {
    const offer = packages[id]
    if (!offer) continue
    if (kindOf(offer) === 'customization') itemPrices.push(offer.price)
    else total += offer.price * count
  }
  return total + bundlePrice(itemPrices, customizationsDiscount)
}

/** Whichever screen has begun it: what is owned once has one open purchase. */
export const openPurchaseOf = ({ purchases, packages }: BenefitsState, packageIds: readonly string[]) => {
  const isWanted = ({ id }: Counted) => {
    const offer = packages[id]
    return packageIds.includes(id) && offer !== undefined && isOwnedOnce(offer)
  }
  return Object.values(purchases).find((purchase) => !purchase?.outcome && purchase?.orders.some(isWanted))
}
