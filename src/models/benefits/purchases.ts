import type { ItemCount } from '@/api/rest/records'
import { getBundlePrice, isOfferAvailable } from '@/core/utilities/prices'
import type { BenefitsState } from './benefits-state'
import { canOwnOnlyOnce, getGoodsKind } from './goods'

/**
 * The total price of the packages, with the discount for several outfit items. Undefined if one of the packages can't
 * be bought.
 */
export const getTotalPrice = ({ packages, customizationsDiscount }: BenefitsState, orders: readonly ItemCount[]) => {
  const itemPrices: number[] = []
  let total = 0
  for (const { id, count } of orders) {
    const offer = packages[id]
    if (!offer || !isOfferAvailable(offer)) return
    if (getGoodsKind(offer) === 'customization') itemPrices.push(offer.price)
    else total += offer.price * count
  }
  return total + getBundlePrice(itemPrices, customizationsDiscount)
}

/**
 * Finds an unfinished purchase of one of these skins or outfit items. Another screen may have started this purchase.
 */
export const findUnfinishedPurchase = ({ purchases, packages }: BenefitsState, packageIds: readonly string[]) => {
  const isWanted = ({ id }: ItemCount) => {
    const offer = packages[id]
    return packageIds.includes(id) && offer !== undefined && canOwnOnlyOnce(offer)
  }
  return Object.values(purchases).find((purchase) => !purchase?.outcome && purchase?.orders.some(isWanted))
}
