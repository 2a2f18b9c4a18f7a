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

/**
 * Returns the shop for users with this totem. `changes` contains new values for the fields of packages, by package id.
 */
export const getShop = (totemId: TotemType, changes: OfferChanges = new Map()) => ({
  packages: getShopPackages(totemId).map((offer) => ({ ...offer, ...changes.get(offer.id) })),
  discount: { outfits: outfitsDiscount },
})

export const treatsConfiguration = { consumables: treatsConfig }

/** Returns the outfits for users with this totem. `owned` has the ids of the user's items and skins. */
export const getOutfits = (totemId: TotemType, owned: ReadonlySet<string>) => {
  const { skins, ...items } = getTotemCustomizations(totemId, owned)
  return { ...items, skins: skins.map((skin) => ({ ...skin, type: 'skin' })), newSkins: [] }
}
