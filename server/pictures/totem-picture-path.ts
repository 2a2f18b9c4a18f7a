import { TotemCustomizationCategory, TotemType } from '@/core/enums'
import { CustomizationIdToUnityId, MobileToUnityTotems } from '@/engine/looks'

const { Accessories, SkinTones, Eyes } = TotemCustomizationCategory

/** The id behind a name in an address, which is in lower case. */
const behind = <Id extends string>(names: Record<Id, string>) => {
  const ids = new Map((Object.keys(names) as Id[]).map((id) => [names[id].toLowerCase(), id]))
  return (name = '') => (name === 'default' ? undefined : ids.get(name))
}

const totemOf = behind(MobileToUnityTotems)
const accessoryOf = behind(CustomizationIdToUnityId[Accessories])
const skinToneOf = behind(CustomizationIdToUnityId[SkinTones])
const eyesOf = behind(CustomizationIdToUnityId[Eyes])

/** Reads "kiti/fire/default/heart". */
export const parseTotemPicturePath = (path: string) => {
  const [totem, accessory, skinTone, eyes] = path.split('/')
  return {
    totemId: totemOf(totem) ?? TotemType.Lally,
    accessory: accessoryOf(accessory),
    skinTone: skinToneOf(skinTone),
    eyes: eyesOf(eyes),
  }
}
