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
  /** Is there already, and stands in until the picture has come. */
  placeholder?: ImageProps['placeholder']
  pictureStyle?: StyleProp<ViewStyle>
  /** What it is good for. */
  note?: string
  /** The pill at the bottom. */
  price: ReactNode
  /** Without one it can't be pressed. */
  onPress?: () => void
  children?: ReactNode
}

/** A long name takes two lines rather than tiny letters. */
const titleOf = (name: string, look: CardStyles) => {
  const size = look.title.fontSize
  const sizeOf = (title: string) => getFittingFontSize(title, size, getCardTextWidth(look))
  const title = sizeOf(name) < 0.8 * size ? breakIntoTwoLines(name) : name
  return { title, fontSize: sizeOf(title) }
}

/** Something that is worth having: it rises out of its card, and the whole card is the button. */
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
