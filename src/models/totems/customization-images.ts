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

/** The URL of a totem's picture. The parameters are the 3D engine's names for the totem and the items that it wears. */
export const getRenderedTotemImageUri = (totem: string, ...worn: [suit: string, leather: string, eyes: string]) => {
  const names = [totem, ...worn.slice(0, worn.findLastIndex((name) => name !== 'Default') + 1)]
  return `${getCurrentHost('resources')}unity/customization/${names.join('/')}/image.webp`.toLowerCase()
}

/** The URL of the picture of a totem with these items. Undefined if the totem or an item is unknown. */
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
  /** The category of an outfit item. Skins have a different value here. */
  category?: string
  /** The items of a ready-made look. */
  customizations?: Item[]
}

/** The field of `TotemLook` for each category. Rooms and skins have no field, because they have their own pictures. */
const fields: Partial<Record<string, keyof TotemLook>> = {
  [Accessories]: 'accessoryId',
  [SkinTones]: 'skinToneId',
  [Eyes]: 'eyeId',
}

/**
 * The URL of a picture that shows the totem with a shop item. If there is no such picture, the URL of the item's own
 * picture.
 */
export const getCustomizationImageUriByItem = ({ totemId, item }: { totemId: string; item: Item }) => {
  const worn = (item.customizations ?? [item]).flatMap(({ id, category = '' }) => {
    const field = fields[category]
    return field ? [[field, id]] : []
  })
  const address = worn.length > 0 ? getCustomizationImageUri({ totemId, ...Object.fromEntries(worn) }) : undefined
  return address ?? item.images?.[totemId] ?? item.image
}
