import {
  CustomizationEye,
  CustomizationSkinTone,
  TotemCustomizationCategory,
  TotemCustomizationCategoryToId,
  TotemCustomizationCategoryToSingularMapper,
} from '@/core/enums'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'

/** What a strip shows: an item, or a whole look made of several. */
export type Outfit = PricedCustomization | PricedNewSkin

export const getOutfitItems = (outfit: Outfit) => ('customizations' in outfit ? outfit.customizations : [outfit])

const { SkinTones, Eyes, Accessories, Rooms } = TotemCustomizationCategory

const withoutItem = {
  [SkinTones]: CustomizationSkinTone.Default,
  [Eyes]: CustomizationEye.Default,
  [Accessories]: null,
  [Rooms]: null,
} as const

/** What the totem is told when it puts an outfit on, or takes it off. */
export const getOutfitChange = (outfit: Outfit, removeItem = false) => {
  const items = getOutfitItems(outfit)
  const look: Partial<Record<(typeof TotemCustomizationCategoryToId)[TotemCustomizationCategory], string | null>> = {}
  for (const { id, category } of items)
    look[TotemCustomizationCategoryToId[category]] = removeItem ? withoutItem[category] : id
  return { ...look, types: items.map(({ category }) => TotemCustomizationCategoryToSingularMapper[category]) }
}

/** The eyes and the skin that a totem has by nature can't be taken off. */
export const isDefaultOutfit = ({ id }: Outfit) =>
  id === CustomizationEye.Default || id === CustomizationSkinTone.Default
