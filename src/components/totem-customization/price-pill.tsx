import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'

interface PricePillProps {
  price?: number
  /** The diameter of the white disc behind the coin. */
  coinSize: number
  fontSize: number
  style?: StyleProp<ViewStyle>
}

/** A price in coins. */
export const PricePill = ({ price, coinSize, fontSize, style }: PricePillProps) => (
  <View style={[styles.pill, style]}>
    <View style={[styles.disc, { height: coinSize, width: coinSize }]}>
      <Image source={images.coinIcon} resizeMode="contain" style={{ height: coinSize * 0.9, width: coinSize * 0.9 }} />
    </View>
    <Text style={[styles.price, { fontSize }]}>{price}</Text>
  </View>
)

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    backgroundColor: palette.dodgerBlue,
    borderRadius: 100,
    boxShadow: [{ blurRadius: 5, color: palette.white7, inset: true, offsetX: 2, offsetY: 2 }],
    flexDirection: 'row',
  },
  disc: { alignItems: 'center', backgroundColor: palette.white, borderRadius: 100, justifyContent: 'center' },
  price: {
    color: colors.onColor,
    flex: 1,
    fontFamily: brandFontFamilyBold,
    paddingRight: scaleSize(6),
    textAlign: 'center',
  },
})
