import type { BenefitPackage, Counted } from '@/api/rest/records'
import { bundlePrice } from '@/core/utilities/prices'
import type { BenefitsState } from './benefits-state'

/** Skins and items of outfits; anything else can be bought again and again. */
const isOwnedOnce = ({ benefits }: BenefitPackage) => 'outfit' in benefits || 'totemSkinId' in benefits

/** Until it is known what somebody owns, it can't be told what there is to buy. */
export const isOwnershipKnown = (state: BenefitsState, { benefits }: BenefitPackage) => {
  if ('outfit' in benefits) return state.areCustomizationsKnown
  return 'totemSkinId' in benefits ? state.areSkinsKnown : true
}

/** In one currency. Items of outfits cost less together. */
export const totalOf = ({ packages, customizationsDiscount }: BenefitsState, orders: readonly Counted[]) => {
  const itemPrices: number[] = []
  let total = 0
  for (const { id, count } of orders) {
    const { price = 0, benefits = {} } = packages[id] ?? {}
    if ('outfit' in benefits) itemPrices.push(price)
    else total += price * count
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
