import type { BenefitPackage } from '@/api/rest/records'
import { type BundleDiscount, getBundlePrice, isOfferAvailable } from '@/core/utilities/prices'
import type { CustomizationConfigItem, NewSkin } from '@/models/totems/totems-config'
import { customizationPackageIdTransformer } from '../totems/outfits'
import type { OwnableItem, RecordsById } from './benefits-state'

/** The data from which the price of a skin or an outfit item is calculated. */
export interface PricingData {
  packages: RecordsById<BenefitPackage>
  owned: RecordsById<OwnableItem>
  isOwnershipKnown: boolean
}

export interface ItemPrice {
  /** Whether the totem can wear the item. This is true if the item is free or the user owns it. */
  isAvailable: boolean
  /** Undefined if the item can't be bought, or if it is unknown whether the user owns the item. */
  price?: number
}

export type PricedCustomization = CustomizationConfigItem & ItemPrice
export type PricedNewSkin = Omit<NewSkin, 'customizations'> & ItemPrice & { customizations: PricedCustomization[] }

export const addPriceToItem = <Item extends { id: string; paid: boolean }>(
  item: Item,
  packageId: string,
  { packages, owned, isOwnershipKnown }: PricingData,
): Item & ItemPrice => {
  const offer = packages[packageId]
  const price = offer && isOfferAvailable(offer) ? offer.price : undefined
  if (!item.paid || price === 0 || owned[item.id]?.available) return { ...item, isAvailable: true, price: 0 }
  return { ...item, isAvailable: false, price: isOwnershipKnown ? price : undefined }
}

export const addPriceToCustomization = (item: CustomizationConfigItem, prices: PricingData): PricedCustomization =>
  addPriceToItem(item, customizationPackageIdTransformer(item.id), prices)

/**
 * Adds the price of a ready-made look: what the items that the user doesn't own cost together. Undefined if one of them
 * can't be bought.
 */
export const addPriceToNewSkin = (newSkin: NewSkin, prices: PricingData, discount: BundleDiscount): PricedNewSkin => {
  const customizations = newSkin.customizations.map((item) => addPriceToCustomization(item, prices))
  const paid = customizations.flatMap(({ price }) => price ?? [])
  const isComplete = paid.length === customizations.length && paid.length > 0
  return {
    ...newSkin,
    customizations,
    isAvailable: isComplete && customizations.every(({ isAvailable }) => isAvailable),
    price: isComplete ? getBundlePrice(paid, discount) : undefined,
  }
}
