import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, palette } from '@/resources/theme'
import { getQuestionTitleSize } from './quiz-layout'

interface QuestionTitleProps {
  text: string
  /** Whether the text is black, for light backgrounds. */
  inverseColor?: boolean
  style?: StyleProp<TextStyle>
}

export const QuestionTitle = ({ text, inverseColor = false, style }: QuestionTitleProps) => (
  <Text role="heading" style={[styles.title, getQuestionTitleSize(text), inverseColor && styles.inverse, style]}>
    {text}
  </Text>
)

const styles = StyleSheet.create({
  title: { color: colors.onColor, fontFamily: brandFontFamilyBold, textAlign: 'center', textTransform: 'uppercase' },
  inverse: { color: palette.black },
})
