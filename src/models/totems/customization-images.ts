import { getCurrentHost } from '@/core/configuration'
import { TotemCustomizationCategory } from '@/core/enums'
import { getUnityItemName, MobileToUnityTotems } from '@/engine/looks'

export interface TotemLook {
  totemId: string
  accessoryId?: string | null
  skinToneId?: string | null
  eyeId?: string | null
}

const totemNames: Partial<Record<string, string>> = MobileToUnityTotems
const { Accessories, Eyes, SkinTones } = TotemCustomizationCategory

/** The picture of a totem, by the names that the 3D engine has for it and for what it wears. */
export const getRenderedTotemImageUri = (totem: string, ...worn: [suit: string, leather: string, eyes: string]) => {
  const names = [totem, ...worn.slice(0, worn.findLastIndex((name) => name !== 'Default') + 1)]
  return `${getCurrentHost('resources')}unity/customization/${names.join('/')}/image.webp`.toLowerCase()
}

/** The picture of a totem that wears these items. Nothing when one of them is too new for this version to know. */
export const getCustomizationImageUri = ({ totemId, accessoryId, skinToneId, eyeId }: TotemLook) => {
  const totem = totemNames[totemId]
  const suit = getUnityItemName(Accessories, accessoryId || 'default')
  const leather = getUnityItemName(SkinTones, skinToneId || 'default')
  const eyes = getUnityItemName(Eyes, eyeId || 'default')
  return totem && suit && leather && eyes ? getRenderedTotemImageUri(totem, suit, leather, eyes) : undefined
}

interface Item {
  id: string
  image: string
  images?: Partial<Record<string, string>>
  /** Skins have one that no item of an outfit has. */
  category?: string
  /** Of a ready-made look. */
  customizations?: Item[]
}

/** The field of a look that holds an item. Rooms and skins aren't worn; they have pictures of their own. */
const fields: Partial<Record<string, keyof TotemLook>> = {
  [Accessories]: 'accessoryId',
  [SkinTones]: 'skinToneId',
  [Eyes]: 'eyeId',
}

/** The picture of a shop's item on a totem; the one that it came with, when the totem can't be drawn with it. */
export const getCustomizationImageUriByItem = ({ totemId, item }: { totemId: string; item: Item }) => {
  const worn = (item.customizations ?? [item]).flatMap(({ id, category = '' }) => {
    const field = fields[category]
    return field ? [[field, id]] : []
  })
  const address = worn.length > 0 ? getCustomizationImageUri({ totemId, ...Object.fromEntries(worn) }) : undefined
  return address ?? item.images?.[totemId] ?? item.image
}
