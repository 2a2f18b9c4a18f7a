import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { GradientBackground } from '@/components/gradient-background/gradient-background'
import { SpringyPressable } from '@/components/springy/springy-pressable'
import { Text } from '@/components/text/text'
import { PurchaseButtonType } from '@/core/enums'
import { numberWithSpaces } from '@/core/utilities/numbers'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize, smallCapitalsStyle } from '@/resources/theme'
import { useIsTooExpensive } from '@/shop/hooks/balances'
import type { useLeavesPackages } from '@/shop/hooks/offers'
import { cardGradients, cardShadow } from '../../components/card-styles'
import { getPriceLabel, PriceBadge } from '../../components/price-badge'

export type LeavesPackage = ReturnType<typeof useLeavesPackages>[number]

const pictures: Partial<Record<number, ImageSourcePropType>> = {
  100: images.leavesPackage100,
  500: images.leavesPackage500,
  800: images.leavesPackage800,
  2000: images.leavesPackage2000,
  3600: images.leavesPackage3600,
}

interface LeavesPackageCardProps {
  leavesPackage: LeavesPackage
  disabled: boolean
  /** Whether this package is being bought. */
  loading: boolean
  onPress: (leavesPackage: LeavesPackage) => void
}

export const LeavesPackageCard = ({ leavesPackage, disabled, loading, onPress }: LeavesPackageCardProps) => {
  const { amount, price, mostPopular } = leavesPackage
  const pill = { type: PurchaseButtonType.Coins, title: price }
  const isTooDear = useIsTooExpensive(price)
  const picture = pictures[amount]
  const name = `${numberWithSpaces(amount)} ${strings.leaves}`

  return (
    <SpringyPressable
      role="button"
      aria-label={getPriceLabel({ ...pill, goods: name })}
      aria-busy={loading}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => onPress(leavesPackage)}
    >
      <GradientBackground colors={cardGradients.food} locations={[0, 1]} angle={180} style={styles.card}>
        {picture && <Image source={picture} resizeMode="contain" style={styles.picture} />}
        <Text numberOfLines={1} style={styles.title}>
          {name}
        </Text>
        <PriceBadge {...pill} loading={loading} isTooDear={isTooDear && !loading} />
      </GradientBackground>
      {mostPopular && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{strings['most-popular']}</Text>
        </View>
      )}
    </SpringyPressable>
  )
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 20,
    boxShadow: [cardShadow],
    height: scaleSize(166),
    justifyContent: 'flex-end',
    padding: scaleSize(10),
    width: scaleSize(136),
  },
  picture: { flex: 1, width: '100%' },
  title: {
    ...smallCapitalsStyle(scaleSize(17)),
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(21),
    marginBottom: scaleSize(8),
    textAlign: 'center',
  },
  badge: {
    alignSelf: 'center',
    backgroundColor: palette.electricViolet,
    borderRadius: scaleSize(11),
    paddingHorizontal: scaleSize(10),
    paddingVertical: scaleSize(3),
    position: 'absolute',
    top: -scaleSize(11),
  },
  badgeText: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: scaleSize(12) },
})
