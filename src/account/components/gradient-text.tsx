import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { GradientText as GradientLetters, type GradientTextProps } from '@/components/text/gradient-text'
import { brandFontFamilyBold, scaleSizeByHeight } from '@/resources/theme'
import { ITEM_WIDTH } from './item-size'

interface Props {
  text: string
  colors: GradientTextProps['colors']
  textStyle?: StyleProp<TextStyle>
  /** Sets the size of the gradient. Text outside of this area is cut off. */
  containerStyle?: StyleProp<ViewStyle>
}

/** One line of text whose letters are coloured with a gradient. */
export const GradientText = ({ text, colors, textStyle, containerStyle }: Props) => (
  <GradientLetters
    colors={colors}
    locations={locations}
    angle={45}
    numberOfLines={1}
    style={[styles.text, textStyle, containerStyle]}
  >
    {text}
  </GradientLetters>
)

const locations = [0.2, 1] as const
const lineHeight = scaleSizeByHeight(26)

const styles = StyleSheet.create({
  text: {
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSizeByHeight(22),
    height: lineHeight,
    lineHeight,
    overflow: 'hidden',
    textAlign: 'center',
    textTransform: 'capitalize',
    width: ITEM_WIDTH,
  },
})
