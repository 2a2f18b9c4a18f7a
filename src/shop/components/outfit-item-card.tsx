import { memo } from 'react'
import { Image, StyleSheet } from 'react-native'
import { PurchaseButtonSize, PurchaseButtonType, TotemCustomizationCategory } from '@/core/enums'
import {
  useCurrentUserTotem,
  useIsTotemCustomizationEnabled,
  type useSkins,
  useTotemId,
  useTotemImageUri,
} from '@/hooks'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'
import { getCustomizationImageUriByItem } from '@/models/totems/customization-images'
import { checkIfCharitySkin, getCustomizationPreviewImageUri } from '@/models/totems/outfits'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, scaleSize } from '@/resources/theme'
import { useIsCharityOn } from '../hooks/charity'
import { cardGradients, largeCardStyles, smallCardStyles } from './card-styles'
import { GoodsCard } from './goods-card'
import { openTotemOutfits } from './open-totem-outfits'
import { getPriceLabel, PriceBadge } from './price-badge'

export type Outfit = ReturnType<typeof useSkins>[number] | PricedCustomization | PricedNewSkin

interface OutfitItemCardProps {
  outfit: Outfit
  /** Called when the user presses an outfit on sale. If the user owns the outfit, the totem's screen opens instead. */
  onPress(outfit: Outfit): void
  large?: boolean
}

const isRoom = (outfit: Outfit) => 'category' in outfit && outfit.category === TotemCustomizationCategory.Rooms

/** The shop's card for an outfit: a complete look, or a single item such as a hat. */
export const OutfitItemCard = memo(({ outfit, onPress, large = false }: OutfitItemCardProps) => {
  const totemId = useTotemId() ?? ''
  const ownTotem = useTotemImageUri(useCurrentUserTotem())
  const isCustomizationEnabled = useIsTotemCustomizationEnabled()
  const picture = isCustomizationEnabled
    ? getCustomizationImageUriByItem({ totemId, item: outfit })
    : getCustomizationPreviewImageUri({ customization: outfit, totemId })
  const { isAvailable, price, name } = outfit
  const look = large ? largeCardStyles : smallCardStyles
  const hasCharityBadge = useIsCharityOn() && !isAvailable && checkIfCharitySkin(outfit.id)
  const pill = isAvailable
    ? { type: PurchaseButtonType.Owned, title: strings.owned }
    : { type: PurchaseButtonType.Coins, title: price ?? '' }
  const buy = price ? () => onPress(outfit) : undefined

  return (
    <GoodsCard
      name={name}
      label={getPriceLabel({ ...pill, goods: name })}
      look={look}
      ground={cardGradients.outfit}
      picture={picture}
      // Shows the user's totem until the outfit's picture is loaded. For a room, this would be confusing.
      placeholder={isRoom(outfit) ? undefined : ownTotem}
      pictureStyle={large && isRoom(outfit) && styles.room}
      price={
        <PriceBadge
          {...pill}
          size={large ? PurchaseButtonSize.Medium : PurchaseButtonSize.Small}
          titleContainerStyle={!large && !isAvailable && styles.besideCoin}
        />
      }
      onPress={isAvailable ? () => openTotemOutfits() : buy}
    >
      {hasCharityBadge && <Image source={images.prideSupport} resizeMode="contain" style={look.charity} />}
    </GoodsCard>
  )
})

const styles = StyleSheet.create({
  besideCoin: { left: '10%' },
  room: {
    backgroundColor: colors.photoGround,
    borderRadius: 10,
    height: scaleSize(130),
    left: scaleSize(31),
    overflow: 'hidden',
    right: undefined,
    top: scaleSize(50),
    width: scaleSize(130),
  },
})
