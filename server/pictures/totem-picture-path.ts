import { TotemCustomizationCategory, TotemType } from '@/core/enums'
import { CustomizationIdToUnityId, MobileToUnityTotems } from '@/engine/looks'

const { Accessories, SkinTones, Eyes } = TotemCustomizationCategory

/** Returns a function that finds the id for a name in a URL. Names in URLs are in lower case. */
const behind = <Id extends string>(names: Record<Id, string>) => {
  const ids = new Map((Object.keys(names) as Id[]).map((id) => [names[id].toLowerCase(), id]))
  return (name = '') => (name === 'default' ? undefined : ids.get(name))
}

const totemOf = behind(MobileToUnityTotems)
const accessoryOf = behind(CustomizationIdToUnityId[Accessories])
const skinToneOf = behind(CustomizationIdToUnityId[SkinTones])
const eyesOf = behind(CustomizationIdToUnityId[Eyes])

/** Parses the path of a totem's picture: totem, accessory, skin tone and eyes, such as "kiti/fire/default/heart". */
export const parseTotemPicturePath = (path: string) => {
  const [totem, accessory, skinTone, eyes] = path.split('/')
  return {
    totemId: totemOf(totem) ?? TotemType.Lally,
    accessory: accessoryOf(accessory),
    skinTone: skinToneOf(skinTone),
    eyes: eyesOf(eyes),
  }
}
