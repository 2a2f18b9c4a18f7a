import { useMemo } from 'react'
import { context } from '@/context'
import { TotemCustomizationCategory, type TreatCategory } from '@/core/enums'
import type { Consumable } from '@/models/benefits/benefits-state'
import { getTreatPackageId } from '@/models/benefits/goods'
import {
  addPriceToCustomization,
  addPriceToItem,
  addPriceToNewSkin,
  type PricedCustomization,
} from '@/models/benefits/prices'
import { customizationPackageIdTransformer } from '@/models/totems/outfits'
import { useTotemId } from './current-user'
import { useStream } from './use-stream'
import { useTotem } from './use-totem'

export const useCustomizationsDiscount = () => useStream(context.benefits.selectors.customizationsDiscount$)

/** Whether the user can take a daily reward now. */
export const useIsDailyRewardDue = () => useStream(context.benefits.selectors.isDailyRewardDue$)

type ByCategory<Item> = Partial<Record<TreatCategory, Item[]>>

const byCategory = <Item extends { category: TreatCategory }>(items: Item[]) => {
  const grouped: ByCategory<Item> = {}
  for (const item of items) grouped[item.category] = [...(grouped[item.category] ?? []), item]
  return grouped
}

/** The user's treats, which are food and toys for the totem. `activities` are the treats that the totem is enjoying. */
export const useConsumables = () => {
  const consumablesConfig = useStream(context.benefits.selectors.consumables$)
  const { consumables, activities } = useStream(context.currentUser.selectors.treats$)
  const consumablesByCategory = useMemo(
    () =>
      consumables &&
      byCategory(
        Object.values(consumables).flatMap((own) => {
          const treat = consumablesConfig[own.id]
          return treat ? [{ ...treat, ...own }] : []
        }),
      ),
    [consumablesConfig, consumables],
  )
  return { consumablesConfig, consumablesByCategory, activities }
}

export type TreatForSale = Consumable & { price: number }

/** The treats that the shop sells, with their prices in leaves, a currency. */
export const useShopConsumables = () => {
  const { consumables$, consumablesIds$, packages$ } = context.benefits.selectors
  const [treats, treatIds, packages] = [useStream(consumables$), useStream(consumablesIds$), useStream(packages$)]
  return useMemo(
    () =>
      byCategory(
        treatIds.flatMap((id): TreatForSale[] => {
          const [treat, offer] = [treats[id], packages[getTreatPackageId(id)]]
          const isSingle = offer && 'consumables' in offer.benefits && offer.benefits.singleConsumable
          return treat && isSingle && offer.price > 0 ? [{ ...treat, price: offer.price }] : []
        }),
      ),
    [treats, treatIds, packages],
  )
}

export type CustomizationsByCategory = Partial<Record<TotemCustomizationCategory, PricedCustomization[]>>

/**
 * The outfit items and rooms that the user can buy, and those that the totem can use. Doesn't include items that the
 * shop doesn't sell separately.
 */
export const useCustomizations = () => {
  const customizations = useStream(context.totems.selectors.customizations$)
  const prices = useStream(context.benefits.selectors.customizationPrices$)
  return useMemo(() => {
    const customizationsToBuy: CustomizationsByCategory = {}
    const soldCustomizations: CustomizationsByCategory = {}
    for (const category of Object.values(TotemCustomizationCategory)) {
      const listed = (customizations[category] ?? [])
        .filter(({ id }) => !prices.packages[customizationPackageIdTransformer(id)]?.nonTradable)
        .map((item) => addPriceToCustomization(item, prices))
      soldCustomizations[category] = listed.filter(({ isAvailable }) => isAvailable)
      customizationsToBuy[category] = listed.filter(({ price }) => price)
    }
    return { customizationsToBuy, soldCustomizations }
  }, [customizations, prices])
}

const useNewSkins = () => {
  const newSkins = useStream(context.totems.selectors.newSkinsById$)
  const prices = useStream(context.benefits.selectors.customizationPrices$)
  const discount = useCustomizationsDiscount()
  return useMemo(() => {
    const all = Object.values(newSkins).flatMap((newSkin) =>
      newSkin ? [addPriceToNewSkin(newSkin, prices, discount)] : [],
    )
    return { toPurchase: all.filter(({ price }) => price), purchased: all.filter(({ isAvailable }) => isAvailable) }
  }, [newSkins, prices, discount])
}

/** Complete looks with items that the user hasn't bought yet. */
export const useNewSkinsToPurchase = () => useNewSkins().toPurchase
export const usePurchasedNewSkins = () => useNewSkins().purchased

/**
 * The skins, which are complete looks, for the user's totem. Skins for sale come first, then the default skin, then the
 * user's own skins.
 */
export const useSkins = () => {
  const totemId = useTotemId()
  const { skins = {}, skinsIds = [], image = '', defaultSkinName, defaultSkinDescription = '' } = useTotem(totemId)
  const prices = useStream(context.benefits.selectors.skinPrices$)
  return useMemo(() => {
    if (!totemId) return []
    const basicSkin = {
      id: `${totemId}-basic`,
      category: 'basic',
      name: defaultSkinName || 'Basic',
      description: defaultSkinDescription,
      image,
      paid: false,
      isAvailable: true,
      price: 0,
    }
    const all = skinsIds.flatMap((id) => {
      const skin = skins[id]
      return skin ? [addPriceToItem(skin, id, prices)] : []
    })
    const own = all.filter(({ isAvailable }) => isAvailable)
    return [...all.filter(({ price }) => price), basicSkin, ...own]
  }, [totemId, skins, skinsIds, image, defaultSkinName, defaultSkinDescription, prices])
}

/** The skins that the user's totem can wear. A skin is a complete look. */
export const useAvailableSkins = () => {
  const skins = useSkins()
  return useMemo(() => skins.filter(({ isAvailable }) => isAvailable), [skins])
}
