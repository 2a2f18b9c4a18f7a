import type { DailyReward } from '@/api/rest/records'
import { context } from '@/context'
import { DailyRewardImageType, TotemCustomizationCategory } from '@/core/enums'
import { useSkins, useStream, useTotemId } from '@/hooks'
import { getCustomizationImageUri } from '@/models/totems/customization-images'
import { getCustomizationPreviewImageUri } from '@/models/totems/outfits'

const { SkinTones, Eyes, Accessories } = TotemCustomizationCategory

const keyIn = (image: string, type: DailyRewardImageType) =>
  image.startsWith(type) ? (image.split(':')[1] ?? '') : undefined

/** Returns the skin whose id ends with `key`. If there is none, returns a skin whose id contains `key`. */
const skinOf = <Skin extends { id: string }>(skins: Skin[], key: string) =>
  skins.find(({ id }) => id.endsWith(key)) ?? skins.find(({ id }) => id.includes(key))

/** The URL and the kind of a gift's picture. The picture may show the user's totem. */
export const useGiftImage = ({ image = '' }: Partial<Pick<DailyReward, 'image'>> = {}) => {
  const totemId = useTotemId() ?? ''
  const skins = useSkins()
  const customizations = useStream(context.totems.selectors.customizationsById$)

  const skinKey = keyIn(image, DailyRewardImageType.totemSkin)
  const skin = skinKey ? skinOf(skins, skinKey) : undefined
  const item = customizations[keyIn(image, DailyRewardImageType.outfit) ?? '']
  const ofItem =
    item &&
    (item.category === SkinTones
      ? getCustomizationImageUri({ totemId, skinToneId: item.id })
      : getCustomizationPreviewImageUri({ customization: item, totemId }))

  return {
    giftImage: ofItem || skin?.image || image,
    isTotemImage: Boolean(skin) || item?.category === SkinTones,
    isEyeImage: item?.category === Eyes,
    isAccessoryImage: item?.category === Accessories,
  }
}
