import { memo } from 'react'
import {
  ActivityIndicator,
  Image,
  Pressable,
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

interface PurchaseButtonProps {
  /** A price, or what stands in its place. */
  title: string | number
  type: PurchaseButtonType
  /** What it buys, for screen readers: "500 leaves". */
  goods?: string
  size?: PurchaseButtonSize
  buttonContainerStyle?: StyleProp<ViewStyle>
  titleContainerStyle?: StyleProp<ViewStyle>
  disabled?: boolean
  /** The purchase is under way. It ends before the next one begins. */
  loading?: boolean
  hideText?: boolean
  onPress?: () => void
}

const sizes = {
  [PurchaseButtonSize.Small]: { height: 30, disc: 25, edge: 3, fontSize: 16, lineHeight: 18 },
  [PurchaseButtonSize.Medium]: { height: 39, disc: 33, edge: 4, fontSize: 20, lineHeight: 24 },
  [PurchaseButtonSize.Large]: { height: 50, disc: 44, edge: 4, fontSize: 24, lineHeight: 28 },
}

const looks = {
  [Coins]: { color: palette.dodgerBlue, icon: images.coinIcon, share: 0.9, currency: strings.coins },
  [Leaves]: { color: palette.screaminGreen, icon: images.leafIcon, share: 0.75, currency: strings.leaves },
  [Owned]: { color: palette.teal, icon: undefined, share: 0, currency: '' },
}

/** A price to press on: the pill in the colour of its currency. */
export const PurchaseButton = memo(
  ({
    title,
    type,
    goods,
    size = PurchaseButtonSize.Small,
    buttonContainerStyle,
    titleContainerStyle,
    disabled = false,
    loading = false,
    hideText = false,
    onPress,
  }: PurchaseButtonProps) => {
    const { height, disc, edge, fontSize, lineHeight } = sizes[size]
    const { color, icon, share, currency } = looks[type]
    const font: TextStyle = { fontSize: scaleSize(fontSize), lineHeight: scaleSize(lineHeight) }
    const side = scaleSize(disc)

    return (
      <Pressable
        role="button"
        aria-label={[goods, typeof title === 'number' ? `${title} ${currency}` : title].filter(Boolean).join(', ')}
        aria-busy={loading}
        aria-disabled={disabled || loading}
        disabled={disabled || loading}
        onPress={onPress}
        hitSlop={(44 - scaleSize(height)) / 2}
        style={({ pressed }) => [
          styles.pill,
          { backgroundColor: color, height: scaleSize(height) },
          pressed && styles.pressed,
          buttonContainerStyle,
        ]}
      >
        <View style={[styles.title, titleContainerStyle]}>
          {!hideText && <Text style={[styles.text, font]}>{title}</Text>}
          {loading && <ActivityIndicator color={colors.onColor} style={!hideText && styles.spinner} />}
        </View>
        {icon && (
          <View style={[styles.disc, { height: side, left: scaleSize(edge), width: side }]}>
            <Image source={icon} resizeMode="contain" style={{ height: side * share, width: side * share }} />
          </View>
        )}
      </Pressable>
    )
  },
)

const glow = { blurRadius: 3, color: palette.white7, inset: true, offsetX: 2, offsetY: 2 }

const styles = StyleSheet.create({
  pill: { borderRadius: 100, boxShadow: [glow], justifyContent: 'center', width: '100%' },
  pressed: { opacity: 0.7 },
  title: { ...StyleSheet.absoluteFill, alignItems: 'center', flexDirection: 'row', justifyContent: 'center' },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    textShadowColor: palette.black4, // white on the light pills
    textShadowOffset: { height: 0, width: 0 },
    textShadowRadius: 3,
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
