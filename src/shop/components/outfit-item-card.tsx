import { memo } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { PersistentImage } from '@/components/photo/persistent-image'
import { Text } from '@/components/text/text'
import { config } from '@/core/configuration'
import { PurchaseButtonSize, PurchaseButtonType, TotemCustomizationCategory } from '@/core/enums'
import { checkIfCharitySkin, getCustomizationPreviewImageUri } from '@/core/utilities/outfits'
import { useIsTotemCustomizationEnabled, type useSkins, useTotemId } from '@/hooks'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'
import { getCustomizationImageUriByItem } from '@/models/totems/customization-images'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'
import { largeCard, smallCard } from './card-styles'
import { PurchaseButton } from './purchase-button'
import { wearOutfits } from './wear-outfits'

export type Outfit = ReturnType<typeof useSkins>[number] | PricedCustomization | PricedNewSkin

interface OutfitItemCardProps {
  outfit: Outfit
  /** Buys it. What is owned leads to the totem instead, which can put it on. */
  onPress(outfit: Outfit): void
  large?: boolean
}

const isRoom = (outfit: Outfit) => 'category' in outfit && outfit.category === TotemCustomizationCategory.Rooms

/** A skin, a ready-made look, or an item of an outfit. */
export const OutfitItemCard = memo(({ outfit, onPress, large = false }: OutfitItemCardProps) => {
  const totemId = useTotemId() ?? ''
  const isCustomizationEnabled = useIsTotemCustomizationEnabled()
  const picture = isCustomizationEnabled
    ? getCustomizationImageUriByItem({ totemId, item: outfit })
    : getCustomizationPreviewImageUri({ customization: outfit, totemId })
  const { isAvailable, price, name } = outfit
  const styles = large ? largeCard : smallCard
  const hasCharityBadge = config.config.features.prideCharityEnabled && !isAvailable && checkIfCharitySkin(outfit.id)
  const press = isAvailable ? () => wearOutfits() : () => onPress(outfit)
  const asControl = isAvailable
    ? ({ role: 'button', 'aria-label': `${name}, ${strings.owned}` } as const)
    : ({ accessible: false, tabIndex: -1 } as const)
  const size = large ? PurchaseButtonSize.Medium : PurchaseButtonSize.Small

  return (
    <Pressable {...asControl} disabled={!isAvailable && !price} onPress={press} style={styles.cell}>
      <View style={styles.card}>
        <Text numberOfLines={1} style={styles.title}>
          {name}
        </Text>
        {isAvailable ? (
          <PurchaseButton type={PurchaseButtonType.Owned} title={strings.owned} size={size} disabled />
        ) : (
          <PurchaseButton
            type={PurchaseButtonType.Coins}
            title={price ?? ''}
            goods={name}
            size={size}
            disabled={!price}
            titleContainerStyle={!large && ownStyles.besideCoin}
            onPress={press}
          />
        )}
      </View>
      <View pointerEvents="none" style={[styles.picture, large && isRoom(outfit) && ownStyles.room]}>
        <PersistentImage source={picture} contentFit="contain" style={ownStyles.fill} />
      </View>
      {hasCharityBadge && <Image source={images.prideSupport} resizeMode="contain" style={styles.charity} />}
    </Pressable>
  )
})

const ownStyles = StyleSheet.create({
  fill: { flex: 1 },
  besideCoin: { left: '10%' },
  room: { height: scaleSize(130), left: scaleSize(31), right: undefined, top: scaleSize(50), width: scaleSize(130) },
})
