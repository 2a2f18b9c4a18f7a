import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'

/** A message with an icebreaker: a card with a question to start a conversation. */
export const IcebreakerMessage = ({ text }: { text: string }) => (
  <View>
    <View style={styles.card}>
      <Text style={styles.text}>{text}</Text>
      <Image source={images.quotes} style={[styles.marks, styles.opening]} />
      <Image source={images.quotes} style={[styles.marks, styles.closing]} />
    </View>
    <Text style={styles.subtitle}>{strings['icebreaker-message-subtitle']}</Text>
  </View>
)

const styles = StyleSheet.create({
  card: {
    backgroundColor: palette.springGreen,
    borderRadius: scaleSize(10),
    marginBottom: scaleSize(7),
    paddingHorizontal: scaleSize(20),
    paddingVertical: scaleSize(10),
  },
  text: {
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(16),
    lineHeight: scaleSize(19),
    textAlign: 'center',
  },
  marks: { height: scaleSize(16), position: 'absolute', tintColor: palette.nepal, width: scaleSize(22) },
  opening: { left: -scaleSize(7), top: -scaleSize(7) },
  closing: { bottom: -scaleSize(7), right: -scaleSize(6), transform: [{ rotate: '180deg' }] },
  subtitle: { color: colors.secondaryText, fontSize: scaleSize(12), lineHeight: scaleSize(14), textAlign: 'center' },
})
