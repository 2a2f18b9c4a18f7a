import type { ImageProps } from 'expo-image'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GradientBackground } from '@/components/gradient-background/gradient-background'
import { RetryingImage } from '@/components/photo/retrying-image'
import { SpringyPressable } from '@/components/springy/springy-pressable'
import { breakIntoTwoLines, getFittingFontSize } from '@/components/text/fitting-text'
import { Text } from '@/components/text/text'
import { scaleSize, smallCapitalsStyle } from '@/resources/theme'
import { type CardStyles, getCardTextWidth } from './card-styles'

interface GoodsCardProps {
  name: string
  /** The name and the price, for screen readers. */
  label: string
  look: CardStyles
  ground: readonly [string, string]
  picture: string
  /** A picture that is usually loaded already. It is shown until `picture` has loaded. */
  placeholder?: ImageProps['placeholder']
  pictureStyle?: StyleProp<ViewStyle>
  /** What the treat does for the totem, such as "+20% food". */
  note?: string
  /** The element at the bottom of the card. It shows the price, or that the user owns the item. */
  price: ReactNode
  /** Called when the user presses the card. The card is disabled if this is undefined. */
  onPress?: () => void
  children?: ReactNode
}

/**
 * Returns the name and its font size. A long name with several words gets two lines, so that its font isn't too small.
 */
const titleOf = (name: string, look: CardStyles) => {
  const size = look.title.fontSize
  const sizeOf = (title: string) => getFittingFontSize(title, size, getCardTextWidth(look))
  const title = sizeOf(name) < 0.8 * size ? breakIntoTwoLines(name) : name
  return { title, fontSize: sizeOf(title) }
}

/** A card for an outfit or a treat in the shop. The whole card is a button. */
export const GoodsCard = (props: GoodsCardProps) => {
  const { name, label, look, ground, picture, placeholder, pictureStyle, note, price, onPress, children } = props
  const { title, fontSize } = titleOf(name, look)

  return (
    <SpringyPressable
      role="button"
      aria-label={label}
      aria-disabled={!onPress}
      disabled={!onPress}
      onPress={onPress}
      contentStyle={look.cell}
    >
      <GradientBackground colors={ground} locations={[0, 1]} angle={180} style={look.card}>
        <Text
          numberOfLines={title.split('\n').length}
          style={[look.title, { fontSize }, note !== undefined && styles.nameWithNote]}
        >
          {title}
        </Text>
        {note !== undefined && <Text style={styles.note}>{note}</Text>}
        {price}
      </GradientBackground>
      <View style={[look.picture, styles.picture, pictureStyle]}>
        <RetryingImage
          source={picture}
          placeholder={placeholder}
          placeholderContentFit="contain"
          contentFit="contain"
          style={styles.fill}
        />
      </View>
      {children}
    </SpringyPressable>
  )
}

const styles = StyleSheet.create({
  nameWithNote: { marginBottom: 0 },
  note: { ...smallCapitalsStyle(scaleSize(15)), marginBottom: scaleSize(6), textAlign: 'center' },
  picture: { pointerEvents: 'none' },
  fill: { flex: 1 },
})
