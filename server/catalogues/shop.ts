import type { TotemType } from '@/core/enums'
import { customizationsFor, outfitsDiscount, packagesFor } from '@/resources/catalogues/packages'
import { treatsConfig } from '@/resources/catalogues/treats'

export type { BenefitPackage, PackageBenefits } from '@/resources/catalogues/packages'

/** The shop of somebody with this totem. */
export const shopFor = (totemId: TotemType) => ({
  packages: packagesFor(totemId),
  discount: { outfits: outfitsDiscount },
})

export const treatsConfiguration = { consumables: treatsConfig }

/** The outfits of somebody with this totem; `owned` holds the ids of items and skins bought or given. */
export const outfitsFor = (totemId: TotemType, owned: ReadonlySet<string>) => {
  const { skins, ...items } = customizationsFor(totemId, owned)
  return { ...items, skins: skins.map((skin) => ({ ...skin, type: 'skin' })), newSkins: [] }
}

/** What outfit items cost when bought together, rounded down; the free ones don't count towards the discount. */
export const bundlePrice = (prices: readonly number[]) => {
  const paid = prices.filter((price) => price > 0)
  const sum = paid.reduce((total, price) => total + price, 0)
  const discount = outfitsDiscount.find(({ count }) => count === paid.length)
  // Whole percents: 0.85 as a fraction would lose a coin now and then.
  return Math.floor((sum * Math.round((discount?.multiplier ?? 1) * 100)) / 100)
}
