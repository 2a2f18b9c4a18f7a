import { getOutfitItems, type Outfit } from '@/components/totem-customization/outfit-change'
import { TotemCustomizationCategory, TotemCustomizationCategoryToId } from '@/core/enums'
import type { CurrentUserTotem } from '@/models/current-user/current-user-state'
import type { AppliedCustomizationItem } from '@/models/shop/shop-state'

type TriedOn = Pick<AppliedCustomizationItem, 'id' | 'category'>

/** Which of the goods is tried on; a look only as a whole. */
export const getTriedOnIndex = (goods: readonly Outfit[], triedOn: readonly TriedOn[]) => {
  const ids = new Set(triedOn.map(({ id }) => id))
  const index = goods.findIndex((outfit) => {
    const items = getOutfitItems(outfit)
    return items.length > 0 && items.every(({ id }) => ids.has(id))
  })
  return index < 0 ? undefined : index
}

/** The one in the middle at first: the one tried on, or where the user was, as far as there still are so many. */
export const getDefaultHorizontalTabItemIndex = (activeIndex: number | undefined, lastIndex: number, count: number) =>
  Math.max(0, Math.min(activeIndex ?? lastIndex, count - 1))

/** The totem with what is tried on. A skin would cover that. */
export const addTriedOnItems = (totem: Partial<CurrentUserTotem>, triedOn: readonly TriedOn[]) => {
  const isWorn = triedOn.some(({ category }) => category !== TotemCustomizationCategory.Rooms)
  return {
    ...totem,
    ...(isWorn && { skinId: null }),
    ...Object.fromEntries(triedOn.map(({ id, category }) => [TotemCustomizationCategoryToId[category], id])),
  }
}
