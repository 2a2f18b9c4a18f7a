import {
  CustomizationEye,
  CustomizationSkinTone,
  TotemCustomizationCategory,
  TotemCustomizationCategoryToId,
  TotemCustomizationCategoryToSingularMapper,
} from '@/core/enums'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'

/** An item that the totem can wear, or a ready-made look of several items. */
export type Outfit = PricedCustomization | PricedNewSkin

export const getOutfitItems = (outfit: Outfit) => ('customizations' in outfit ? outfit.customizations : [outfit])

const { SkinTones, Eyes, Accessories, Rooms } = TotemCustomizationCategory

const withoutItem = {
  [SkinTones]: CustomizationSkinTone.Default,
  [Eyes]: CustomizationEye.Default,
  [Accessories]: null,
  [Rooms]: null,
} as const

/** Returns how the totem's look changes when the user puts an outfit on the totem, or takes the outfit off. */
export const getOutfitChange = (outfit: Outfit, removeItem = false) => {
  const items = getOutfitItems(outfit)
  const look: Partial<Record<(typeof TotemCustomizationCategoryToId)[TotemCustomizationCategory], string | null>> = {}
  for (const { id, category } of items)
    look[TotemCustomizationCategoryToId[category]] = removeItem ? withoutItem[category] : id
  return { ...look, types: items.map(({ category }) => TotemCustomizationCategoryToSingularMapper[category]) }
}

/** Whether an outfit is the default eyes or the default skin tone. The user can't take these off. */
export const isDefaultOutfit = ({ id }: Outfit) =>
  id === CustomizationEye.Default || id === CustomizationSkinTone.Default
