import { memo } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { useTotemId } from '@/hooks'
import { getCustomizationPreviewImageUri } from '@/models/totems/outfits'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import { brandFontFamilyBold, brandFontFamilySemibold, colors, scaleSize } from '@/resources/theme'
import type { CartItem } from './cart-items'

interface CustomizationsCartItemProps {
  item: CartItem
  /** Whether the item is being bought. If so, the user can't open or remove the item. */
  disabled: boolean
  onPress: (item: CartItem) => void
}

const remove = ({ id, category, price }: CartItem) => {
  Annals.trackEvent(AnnalsEvents.DeletedOutfitsShoppingBag, { outfitId: id, outfitCategory: category, price })
  context.shop.actions.removeCustomizationItems({ itemIds: [id] })
}

/** A tried-on item in the cart. A press opens its details. */
export const CustomizationsCartItem = memo(({ item, disabled, onPress }: CustomizationsCartItemProps) => {
  const { name, description, price } = item
  const totemId = useTotemId()

  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={`${name}, ${price} ${strings.coins}`}
        disabled={disabled}
        onPress={() => onPress(item)}
        style={({ pressed }) => [styles.item, pressed && styles.pressed]}
      >
        <View style={styles.disc}>
          <RetryingImage
            source={getCustomizationPreviewImageUri({ customization: item, totemId })}
            contentFit="cover"
            style={styles.picture}
          />
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <View style={styles.price}>
            <Text style={styles.amount}>{price}</Text>
            <Image source={images.coinIcon} style={styles.coin} />
          </View>
          {description && (
            <Text numberOfLines={1} style={styles.description}>
              {description}
            </Text>
          )}
        </View>
      </Pressable>
      <Pressable
        role="button"
        aria-label={formatString(strings['remove-from-cart'], name)}
        disabled={disabled}
        onPress={() => remove(item)}
        style={({ pressed }) => [styles.trash, (pressed || disabled) && styles.pressed]}
      >
        <Image source={images.customizationItemTrashCan} resizeMode="contain" style={styles.can} />
      </Pressable>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', height: scaleSize(76) },
  item: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: scaleSize(14) },
  pressed: { opacity: 0.5 },
  disc: {
    backgroundColor: colors.surface,
    borderRadius: scaleSize(30),
    height: scaleSize(60),
    overflow: 'hidden',
    width: scaleSize(60),
  },
  picture: { height: '100%', width: '100%' },
  texts: { flex: 1, gap: scaleSize(2) },
  name: { fontFamily: brandFontFamilySemibold, fontSize: scaleSize(17), lineHeight: scaleSize(21) },
  price: { alignItems: 'center', flexDirection: 'row', gap: scaleSize(5) },
  amount: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(16), lineHeight: scaleSize(20) },
  description: { color: colors.secondaryText, fontSize: scaleSize(13), lineHeight: scaleSize(16) },
  coin: { height: scaleSize(18), width: scaleSize(18) },
  trash: { alignItems: 'center', height: 48, justifyContent: 'center', marginRight: -scaleSize(8), width: 48 },
  can: { height: scaleSize(24), width: scaleSize(24) },
})
