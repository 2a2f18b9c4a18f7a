import type { BenefitPackage } from '@/api/rest/records'
import { type BundleDiscount, getBundlePrice, isOfferAvailable } from '@/core/utilities/prices'
import type { CustomizationConfigItem, NewSkin } from '@/models/totems/totems-config'
import { customizationPackageIdTransformer } from '../totems/outfits'
import type { ById, Possession } from './benefits-state'

/** What the price of a skin or an item depends on. */
export interface PriceList {
  packages: ById<BenefitPackage>
  owned: ById<Possession>
  isOwnershipKnown: boolean
}

export interface Priced {
  /** The user may wear it: it is free, or the user's own. */
  isAvailable: boolean
  /** Missing for what can't be bought: it isn't on sale, or nobody knows yet whether the user owns it. */
  price?: number
}

export type PricedCustomization = CustomizationConfigItem & Priced
export type PricedNewSkin = Omit<NewSkin, 'customizations'> & Priced & { customizations: PricedCustomization[] }

export const withPrice = <Item extends { id: string; paid: boolean }>(
  item: Item,
  packageId: string,
  { packages, owned, isOwnershipKnown }: PriceList,
): Item & Priced => {
  const offer = packages[packageId]
  const price = offer && isOfferAvailable(offer) ? offer.price : undefined
  if (!item.paid || price === 0 || owned[item.id]?.available) return { ...item, isAvailable: true, price: 0 }
  return { ...item, isAvailable: false, price: isOwnershipKnown ? price : undefined }
}

export const pricedCustomization = (item: CustomizationConfigItem, prices: PriceList): PricedCustomization =>
  withPrice(item, customizationPackageIdTransformer(item.id), prices)

/** A whole look costs what is still missing of it. It can't be bought when one of its parts can't. */
export const pricedNewSkin = (newSkin: NewSkin, prices: PriceList, discount: BundleDiscount): PricedNewSkin => {
  const customizations = newSkin.customizations.map((item) => pricedCustomization(item, prices))
  const paid = customizations.flatMap(({ price }) => price ?? [])
  const isComplete = paid.length === customizations.length && paid.length > 0
  return {
    ...newSkin,
    customizations,
    isAvailable: isComplete && customizations.every(({ isAvailable }) => isAvailable),
    price: isComplete ? getBundlePrice(paid, discount) : undefined,
  }
}
