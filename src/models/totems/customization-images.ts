import { hostInUse } from '@/core/configuration'
import { TotemCustomizationCategory, TotemCustomizationCategoryToId } from '@/core/enums'
import { MobileToUnityTotems, unityNameOf } from '@/unity/engine/looks'
import type { CustomizationConfigItem, NewSkin } from './totems-config'

export interface TotemLook {
  totemId: string
  accessoryId?: string | null
  skinToneId?: string | null
  eyeId?: string | null
}

const totemNames: Partial<Record<string, string>> = MobileToUnityTotems
const { Accessories, Eyes, SkinTones, Rooms } = TotemCustomizationCategory

/** The picture of a totem that wears these items. Nothing when one of them is too new for this version to know. */
export const getCustomizationImageUri = ({ totemId, accessoryId, skinToneId, eyeId }: TotemLook) => {
  const worn = [
    unityNameOf(Accessories, accessoryId || 'default'),
    unityNameOf(SkinTones, skinToneId || 'default'),
    unityNameOf(Eyes, eyeId || 'default'),
  ]
  const names = [totemNames[totemId], ...worn.slice(0, worn.findLastIndex((name) => name !== 'Default') + 1)]
  if (names.includes(undefined)) return undefined
  return `${hostInUse('resources')}unity/customization/${names.join('/')}/image.webp`.toLowerCase()
}

type Item = CustomizationConfigItem | NewSkin

const lookOf = (items: CustomizationConfigItem[]): Omit<TotemLook, 'totemId'> =>
  Object.fromEntries(items.map(({ id, category }) => [TotemCustomizationCategoryToId[category], id]))

/** The picture of a shop's item on a totem; the one that it came with, when the totem can't be drawn with it. */
export const getCustomizationImageUriByItem = ({ totemId, item }: { totemId: string; item: Item }) => {
  if ('category' in item && item.category === Rooms) return item.image
  const look = lookOf('customizations' in item ? item.customizations : [item])
  return getCustomizationImageUri({ totemId, ...look }) ?? item.images?.[totemId] ?? item.image
}
