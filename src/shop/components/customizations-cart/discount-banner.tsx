import { memo } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { getDiscountPercent } from '@/core/utilities/prices'
import { useCustomizationsDiscount } from '@/hooks'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import { brandFontFamilyBold, brandFontFamilyMedium, colors, scaleSize } from '@/resources/theme'

export const DiscountBanner = memo(({ itemsCount }: { itemsCount: number }) => {
  const percents = getDiscountPercent(itemsCount, useCustomizationsDiscount())
  if (percents === 0) return null

  return (
    <View style={styles.banner}>
      <Image source={images.bannerBackground} resizeMode="cover" style={styles.picture} />
      <Text style={styles.percents}>{formatString(strings['discount-percent-off'], percents)}</Text>
      <Text style={styles.description}>{formatString(strings['discount-description'], itemsCount)}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    borderRadius: scaleSize(20),
    height: scaleSize(70),
    justifyContent: 'center',
    marginTop: scaleSize(14),
    overflow: 'hidden',
  },
  picture: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
  percents: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(22),
    lineHeight: scaleSize(25),
  },
  description: {
    color: colors.onColor,
    fontFamily: brandFontFamilyMedium,
    fontSize: scaleSize(13),
    lineHeight: scaleSize(15),
    textAlign: 'center',
  },
})
