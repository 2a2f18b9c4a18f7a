import type { TotemType } from '@/core/enums'
import {
  type BenefitPackage,
  getShopPackages,
  getTotemCustomizations,
  outfitsDiscount,
} from '@/resources/catalogues/packages'
import { treatsConfig } from '@/resources/catalogues/treats'

export type { BenefitPackage, PackageBenefits } from '@/resources/catalogues/packages'

type OfferChanges = ReadonlyMap<string, Partial<BenefitPackage>>

/** The shop of somebody with this totem. */
export const getShop = (totemId: TotemType, changes: OfferChanges = new Map()) => ({
  packages: getShopPackages(totemId).map((offer) => ({ ...offer, ...changes.get(offer.id) })),
  discount: { outfits: outfitsDiscount },
})

export const treatsConfiguration = { consumables: treatsConfig }

/** The outfits of somebody with this totem; `owned` holds the ids of items and skins bought or given. */
export const getOutfits = (totemId: TotemType, owned: ReadonlySet<string>) => {
  const { skins, ...items } = getTotemCustomizations(totemId, owned)
  return { ...items, skins: skins.map((skin) => ({ ...skin, type: 'skin' })), newSkins: [] }
}
