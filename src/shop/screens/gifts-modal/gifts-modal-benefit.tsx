import { Image, type ImageSourcePropType, StyleSheet, View, type ViewStyle } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { DailyRewardBenefitType } from '@/core/enums'
import { useConsumables } from '@/hooks'
import { images } from '@/resources/images'
import { brandFontFamilyBold, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import type { Gift } from '../../components/gift-item-card/gift-item-card'
import type { useGiftImage } from '../../components/gift-item-card/use-gift-image'

const { Boosts, Coin, Consumable, Invite, Leaves, Superlike, Outfit } = DailyRewardBenefitType

const cellWidth = scaleSize(85)

const box = (width: number, height: number, top = 23): ViewStyle => ({
  height: scaleSizeByHeight(height),
  left: (cellWidth - scaleSize(width)) / 2,
  top: scaleSizeByHeight(top),
  width: scaleSize(width),
})

const boxes: Record<DailyRewardBenefitType, ViewStyle> = {
  [Boosts]: box(52, 64, 17),
  [Coin]: box(55, 55, 17),
  [Consumable]: box(106, 80, 0),
  [Invite]: box(61, 45),
  [Leaves]: box(105, 80, 7),
  [Superlike]: box(54, 48),
  [Outfit]: { ...box(95, 95, 2), left: scaleSize(11) },
}

const powers: Partial<Record<DailyRewardBenefitType, ImageSourcePropType>> = {
  [Boosts]: images.boostReward,
  [Invite]: images.inviteReward,
  [Superlike]: images.superlikeReward,
}

type Flags = Omit<ReturnType<typeof useGiftImage>, 'giftImage'>

const pictureOfOutfit = ({ isEyeImage, isAccessoryImage, isTotemImage }: Flags) => {
  if (isEyeImage) return images.newEyeReward
  if (isAccessoryImage) return images.newOutfitReward
  return isTotemImage ? images.newSkinReward : undefined
}

interface GiftsModalBenefitProps extends Flags {
  benefit: Gift['benefits'][number]
  /** The URL of the gift's picture. It is shown if the benefit has no picture of its own. */
  image: string
}

/** One part of a gift, such as coins or a treat, with its count. */
export const GiftsModalBenefit = ({ benefit, image, ...flags }: GiftsModalBenefitProps) => {
  const { type, count, itemKey = '' } = benefit
  const { consumablesConfig } = useConsumables()
  const builtIn = type === Outfit ? pictureOfOutfit(flags) : powers[type]

  return (
    <View style={styles.cell}>
      <View style={[styles.picture, boxes[type] ?? box(55, 55)]}>
        {builtIn ? (
          <Image source={builtIn} resizeMode="contain" style={styles.fill} />
        ) : (
          <RetryingImage
            source={type === Consumable ? consumablesConfig[itemKey]?.image : image}
            contentFit="contain"
            style={styles.fill}
          />
        )}
      </View>
      <View style={styles.count}>
        <Text style={styles.countText}>{count}</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { height: scaleSizeByHeight(75), width: cellWidth },
  picture: { position: 'absolute' },
  fill: { height: '100%', width: '100%' },
  count: {
    alignItems: 'center',
    backgroundColor: palette.brightGreen,
    borderRadius: scaleSize(14),
    height: scaleSize(27),
    justifyContent: 'center',
    left: 0,
    minWidth: scaleSize(27),
    paddingHorizontal: scaleSize(9),
    position: 'absolute',
    top: 0,
  },
  countText: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(14) },
})
