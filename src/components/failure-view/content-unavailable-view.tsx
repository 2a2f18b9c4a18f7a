import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors } from '@/resources/theme'

/** Shown while content can't be fetched. The application retries automatically. `color` is the text colour. */
export const ContentUnavailableView = ({ color = colors.text }: { color?: string }) => (
  <View style={styles.words}>
    <Text role="heading" style={[styles.title, { color }]}>
      {strings['unread-list-title']}
    </Text>
    <Text style={[styles.text, { color }]}>{strings['unread-list-subtitle']}</Text>
  </View>
)

const styles = StyleSheet.create({
  words: { alignItems: 'center', paddingHorizontal: 24 },
  title: { fontFamily: brandFontFamilyBold, fontSize: 24, textAlign: 'center' },
  text: { fontSize: 14, lineHeight: 18, marginTop: 8, textAlign: 'center' },
})
