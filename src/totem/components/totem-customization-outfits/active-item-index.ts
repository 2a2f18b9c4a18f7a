import {
  CustomizationAccessory,
  CustomizationEye,
  CustomizationSkinTone,
  TotemCustomizationCategory,
  TotemCustomizationCategoryToId,
  TotemCustomizationTabs,
} from '@/core/enums'
import type { CustomizationsByCategory } from '@/hooks'
import type { PricedNewSkin } from '@/models/benefits/prices'
import type { CurrentUserTotem } from '@/models/current-user/current-user-state'

const { SkinTones, Eyes, Accessories } = TotemCustomizationCategory

type Look = Partial<Pick<CurrentUserTotem, 'skinToneId' | 'eyeId' | 'accessoryId' | 'roomId'>>

/**
 * Returns the index of the worn item or ready-made look in the open tab, or undefined. A look counts as worn if the
 * totem wears all its items.
 */
export const getActiveItemIndexForTotemCustomization = (
  activeTab: TotemCustomizationTabs,
  soldCustomizations: CustomizationsByCategory,
  ownedSkins: readonly Pick<PricedNewSkin, 'customizations'>[],
  totem: Look = {},
) => {
  const found = (index: number) => (index < 0 ? undefined : index)
  if (activeTab !== TotemCustomizationTabs.Skins) {
    const itemId = totem[TotemCustomizationCategoryToId[activeTab]]
    return found(soldCustomizations[activeTab]?.findIndex(({ id }) => id === itemId) ?? -1)
  }

  const worn: Partial<Record<TotemCustomizationCategory, string>> = {
    [SkinTones]: totem.skinToneId || CustomizationSkinTone.Default,
    [Eyes]: totem.eyeId || CustomizationEye.Default,
    [Accessories]: totem.accessoryId || CustomizationAccessory.Default,
  }
  return found(
    ownedSkins.findIndex(
      ({ customizations }) =>
        customizations.length > 0 && customizations.every(({ id, category }) => worn[category] === id),
    ),
  )
}
