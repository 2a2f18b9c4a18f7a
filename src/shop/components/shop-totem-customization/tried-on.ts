import { getOutfitItems, type Outfit } from '@/components/totem-customization/outfit-change'
import { TotemCustomizationCategory, TotemCustomizationCategoryToId } from '@/core/enums'
import type { CurrentUserTotem } from '@/models/current-user/current-user-state'
import type { AppliedCustomizationItem } from '@/models/shop/shop-state'

type TriedOn = Pick<AppliedCustomizationItem, 'id' | 'category'>

/**
 * Returns the index in `goods` of the tried-on item or ready-made look, or undefined. A look counts as tried on if all
 * its items are tried on.
 */
export const getTriedOnIndex = (goods: readonly Outfit[], triedOn: readonly TriedOn[]) => {
  const ids = new Set(triedOn.map(({ id }) => id))
  const index = goods.findIndex((outfit) => {
    const items = getOutfitItems(outfit)
    return items.length > 0 && items.every(({ id }) => ids.has(id))
  })
  return index < 0 ? undefined : index
}

/** Returns the index of the item to show first. This is the tried-on item, or else the previously shown item. */
export const getDefaultHorizontalTabItemIndex = (activeIndex: number | undefined, lastIndex: number, count: number) =>
  Math.max(0, Math.min(activeIndex ?? lastIndex, count - 1))

/** Returns the totem's look with the tried-on items. Removes the totem's skin if it would cover these items. */
export const addTriedOnItems = (totem: Partial<CurrentUserTotem>, triedOn: readonly TriedOn[]) => {
  const isWorn = triedOn.some(({ category }) => category !== TotemCustomizationCategory.Rooms)
  return {
    ...totem,
    ...(isWorn && { skinId: null }),
    ...Object.fromEntries(triedOn.map(({ id, category }) => [TotemCustomizationCategoryToId[category], id])),
  }
}
