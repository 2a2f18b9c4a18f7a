import {
  ActivityIndicator,
  Image,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Text } from '@/components/text/text'
import { PurchaseButtonSize, PurchaseButtonType } from '@/core/enums'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'

const { Coins, Leaves, Owned } = PurchaseButtonType

const NO_PRICE = '–'

export interface PriceBadgeProps {
  /** The price, or a text such as "owned". Undefined if there is no price now. */
  title: string | number | undefined
  type: PurchaseButtonType
  size?: PurchaseButtonSize
  titleContainerStyle?: StyleProp<ViewStyle>
  loading?: boolean
  hideText?: boolean
  /** Whether to show that the user can't afford the price. */
  isTooDear?: boolean
}

const sizes = {
  [PurchaseButtonSize.Small]: { height: 30, disc: 25, edge: 3, fontSize: 16, lineHeight: 18 },
  [PurchaseButtonSize.Medium]: { height: 39, disc: 33, edge: 4, fontSize: 20, lineHeight: 24 },
  [PurchaseButtonSize.Large]: { height: 50, disc: 44, edge: 4, fontSize: 24, lineHeight: 28 },
}

const looks = {
  [Coins]: {
    color: palette.dodgerBlue,
    ink: colors.onColor,
    icon: images.coinIcon,
    share: 0.9,
    currency: strings.coins,
  },
  [Leaves]: {
    color: palette.screaminGreen,
    ink: colors.text,
    icon: images.leafIcon,
    share: 0.75,
    currency: strings.leaves,
  },
  [Owned]: { color: palette.teal, ink: colors.text, icon: undefined, share: 0, currency: '' },
}

const tooDear = { color: colors.tooDear, ink: colors.onColor }

export const getPriceBadgeHeight = (size: PurchaseButtonSize) => scaleSize(sizes[size].height)

/** Returns the text for screen readers, such as "Noodles, 20 leaves". */
export const getPriceLabel = ({ title, type, goods }: Pick<PriceBadgeProps, 'title' | 'type'> & { goods?: string }) =>
  [goods, typeof title === 'number' ? `${title} ${looks[type].currency}` : (title ?? NO_PRICE)]
    .filter(Boolean)
    .join(', ')

/** A price in the colour of its currency, or in red if `isTooDear` is true. */
export const PriceBadge = ({
  title,
  type,
  size = PurchaseButtonSize.Small,
  titleContainerStyle,
  loading = false,
  hideText = false,
  isTooDear = false,
}: PriceBadgeProps) => {
  const { disc, edge, fontSize, lineHeight } = sizes[size]
  const { color, ink, icon, share } = { ...looks[type], ...(isTooDear && tooDear) }
  const font: TextStyle = { color: ink, fontSize: scaleSize(fontSize), lineHeight: scaleSize(lineHeight) }
  const side = scaleSize(disc)

  return (
    <View style={[styles.pill, { backgroundColor: color, height: getPriceBadgeHeight(size) }]}>
      <View style={[styles.title, titleContainerStyle]}>
        {!hideText && <Text style={[styles.text, font]}>{title ?? NO_PRICE}</Text>}
        {loading && <ActivityIndicator color={ink} style={!hideText && styles.spinner} />}
      </View>
      {icon && (
        <View style={[styles.disc, { height: side, left: scaleSize(edge), width: side }]}>
          <Image source={icon} resizeMode="contain" style={{ height: side * share, width: side * share }} />
        </View>
      )}
    </View>
  )
}

const glow = { blurRadius: 3, color: palette.white7, inset: true, offsetX: 2, offsetY: 2 }

const styles = StyleSheet.create({
  pill: { borderRadius: 100, boxShadow: [glow], justifyContent: 'center', width: '100%' },
  title: { ...StyleSheet.absoluteFill, alignItems: 'center', flexDirection: 'row', justifyContent: 'center' },
  text: {
    fontFamily: brandFontFamilyBold,
    textTransform: 'uppercase',
  },
  spinner: { marginLeft: 5 },
  disc: {
    alignItems: 'center',
    backgroundColor: palette.white,
    borderRadius: 100,
    justifyContent: 'center',
    position: 'absolute',
  },
})
