import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { formatString, strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, smallCapitalsStyle } from '@/resources/theme'

const startsWithConsonant = (name: string) => /^[^aeiou]/i.test(name)

/** Returns the text that introduces a totem, such as "I'm a Kittysu" or "I'm an Eni A". */
export const getTotemIntroduction = (name = '') =>
  formatString(strings[startsWithConsonant(name) ? 'i-am-a' : 'i-am-an'], name)

/** The large, slightly tilted text on a card that the user shares. */
export const ShareCardText = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <Text style={[styles.text, style]}>{text}</Text>
)

const styles = StyleSheet.create({
  text: {
    ...smallCapitalsStyle(80),
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: 80,
    textShadowColor: palette.black3,
    textShadowOffset: { height: 1, width: 1 },
    textShadowRadius: 6,
    transform: [{ rotate: '-2deg' }],
  },
})
