import type { BenefitPackage } from '@/api/rest/records'
import { type BundleDiscount, getBundlePrice, isOfferAvailable } from '@/core/utilities/prices'
import type { CustomizationConfigItem, NewSkin } from '@/models/totems/totems-config'
import { customizationPackageIdTransformer } from '../totems/outfits'
import type { OwnableItem, RecordsById } from './benefits-state'

/** What the price of a skin or an item depends on. */
export interface PricingData {
  packages: RecordsById<BenefitPackage>
  owned: RecordsById<OwnableItem>
  isOwnershipKnown: boolean
}

export interface ItemPrice {
  /** The user may wear it: it is free, or the user's own. */
  isAvailable: boolean
  /** Missing for what can't be bought: it isn't on sale, or nobody knows yet whether the user owns it. */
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

/** A whole look costs what is still missing of it. It can't be bought when one of its parts can't. */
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
