import { context } from '@/context'
import { ActiveConsumableId, TotemCustomizationCategory } from '@/core/enums'
import { UnityItemsMapper } from '@/engine/items-mapper'
import { CustomizationIdToUnityId, MobileToUnitySkins, MobileToUnityTotems, UnityTotems } from '@/engine/looks'
import { getRenderedTotemImageUri } from '@/models/totems/customization-images'
import { getCustomizationPreviewImageUri } from '@/models/totems/outfits'
import type { SceneItem, TotemAppearance } from './scene'

// The simulated 3D engine uses the pictures that the application also shows without a 3D view.

const idBehind = (names: Record<string, string>, name: string) => Object.keys(names).find((id) => names[id] === name)

const skinPicture = ({ totem, skin }: TotemAppearance) => {
  const { skins = {} } = context.totems.selectors.totemById(idBehind(MobileToUnityTotems, totem) ?? '') ?? {}
  const names: Partial<Record<string, string>> = MobileToUnitySkins
  return Object.values(skins).find((one) => one && names[one.name] === skin)?.image
}

export const getTotemPicture = (character: TotemAppearance, eyes = character.eyes) =>
  (character.skin === 'Default' ? undefined : skinPicture(character)) ??
  getRenderedTotemImageUri(character.totem, character.suit, character.leather, eyes)

const roomPicture = (room: SceneItem) => {
  const roomId = idBehind(CustomizationIdToUnityId[TotemCustomizationCategory.Rooms], room)
  const customization = context.totems.selectors.customizationsById[roomId ?? '']
  return customization && getCustomizationPreviewImageUri({ customization })
}

/** Returns the URL of an item's picture, or undefined. An item is a treat, a room, or a clone (a copy of the totem). */
export const getSceneItemPicture = (thing: SceneItem) => {
  const original = Object.values(UnityTotems).find((totem) => thing.startsWith(totem) && thing.endsWith('Clone'))
  if (original) return getRenderedTotemImageUri(original, 'Default', 'Default', 'Default')
  const treatId = Object.values(ActiveConsumableId).find((id) => UnityItemsMapper.mapMobileItemToUnity(id) === thing)
  return treatId ? context.benefits.selectors.consumables[treatId]?.image : roomPicture(thing)
}
