import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, scaleSize } from '@/resources/theme'

interface AboutBoxProps {
  about?: string
  /** The maximum number of lines. By default, all lines are visible. */
  numberOfLines?: number
  style?: StyleProp<ViewStyle>
}

/** The text that a person has written about themselves, or a greeting if there is none. */
export const PersonDescription = ({ about, numberOfLines, style }: AboutBoxProps) => (
  <View style={[styles.box, style]}>
    <Image source={images.quotes} style={styles.quotes} />
    <Text numberOfLines={numberOfLines} style={styles.text}>
      {about?.trim() || strings['hi-there']}
    </Text>
    <Image source={images.quotes} style={[styles.quotes, styles.closing]} />
  </View>
)

const styles = StyleSheet.create({
  box: { marginHorizontal: scaleSize(20), marginTop: scaleSize(16), paddingHorizontal: scaleSize(32) },
  quotes: { height: scaleSize(16), opacity: 0.6, tintColor: colors.onColor, width: scaleSize(22) },
  closing: { alignSelf: 'flex-end', transform: [{ rotate: '180deg' }] },
  text: { color: colors.onColor, fontSize: scaleSize(16), lineHeight: scaleSize(22), textAlign: 'center' },
})
