import { memo } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GradientBackground } from '@/components/gradient-background/gradient-background'
import { SpringyPressable } from '@/components/springy/springy-pressable'
import { Text } from '@/components/text/text'
import { PurchaseType } from '@/core/enums'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  brandFontFamilyBold,
  brandFontFamilySemibold,
  colors,
  palette,
  scaleSize,
  screenColors,
  smallCapitalsStyle,
} from '@/resources/theme'
import { cardShadow } from './card-styles'
import { type PurchasablePowerDetails, purchasablePowers } from './powers'

const others: Pick<PurchasablePowerDetails, 'picture' | 'card'> = {
  picture: images.anotherPowersIcon,
  card: { title: strings['another-powers'], ground: [screenColors.mist, screenColors.solitude] },
}

interface PurchaseItemCardProps {
  type: PurchaseType
  onPress?: () => void
  /** How many boosts, superlikes or invites the user has. */
  count?: number
  style?: StyleProp<ViewStyle>
  disabled?: boolean
}

/** A card for boosts, superlikes or invites. The type `Another` shows the text "more superpowers coming soon". */
export const PurchaseItemCard = memo(({ type, onPress, count = 0, style, disabled = false }: PurchaseItemCardProps) => {
  const { picture, card } = type === PurchaseType.Another ? others : purchasablePowers[type]
  const { title, description, benefit, ground, turn } = card

  return (
    <SpringyPressable
      role={disabled ? undefined : 'button'}
      disabled={disabled}
      onPress={onPress}
      style={[styles.place, style]}
    >
      <GradientBackground colors={ground} locations={[0, 1]} angle={105} style={styles.card}>
        <Image
          source={picture}
          resizeMode="contain"
          style={[styles.picture, turn && { transform: [{ rotate: turn }] }]}
        />
        <Text style={styles.title}>{title}</Text>
        {description && <Text style={styles.description}>{description.replace('\n', ' ')}</Text>}
        {benefit && (
          <View style={styles.benefit}>
            <Text style={styles.benefitText}>{benefit}</Text>
          </View>
        )}
        {count > 0 && (
          <View style={styles.count}>
            <Text style={[styles.countText, count > 99 && styles.long]}>{count > 99 ? '99+' : count}</Text>
          </View>
        )}
      </GradientBackground>
    </SpringyPressable>
  )
})

export const purchaseItemCardHeight = scaleSize(105)

const styles = StyleSheet.create({
  place: { marginBottom: scaleSize(21), width: '100%' },
  card: {
    borderRadius: 20,
    boxShadow: [cardShadow],
    height: purchaseItemCardHeight,
    paddingHorizontal: scaleSize(16),
    paddingTop: scaleSize(10),
    width: '100%',
  },
  picture: {
    height: scaleSize(80),
    position: 'absolute',
    right: scaleSize(8),
    top: -scaleSize(18),
    width: scaleSize(80),
  },
  title: {
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(18),
    lineHeight: scaleSize(22),
    marginRight: scaleSize(80),
    textTransform: 'uppercase',
  },
  description: {
    fontSize: scaleSize(12),
    // At least 2 points more than the font size. Otherwise, narrow phones would cut off letters.
    lineHeight: Math.max(scaleSize(14), scaleSize(12) + 2),
    marginRight: scaleSize(80),
    marginTop: scaleSize(1),
  },
  benefit: {
    backgroundColor: palette.electricViolet,
    borderRadius: scaleSize(11),
    bottom: scaleSize(8),
    paddingHorizontal: scaleSize(9),
    paddingVertical: scaleSize(2),
    position: 'absolute',
    right: scaleSize(8),
  },
  benefitText: {
    ...smallCapitalsStyle(scaleSize(14)),
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
  },
  count: {
    alignItems: 'center',
    backgroundColor: palette.crimson,
    borderRadius: scaleSize(12),
    height: scaleSize(23),
    justifyContent: 'center',
    left: -scaleSize(12),
    position: 'absolute',
    top: -scaleSize(12),
    width: scaleSize(23),
  },
  countText: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: scaleSize(13) },
  long: { fontSize: scaleSize(9) },
})
