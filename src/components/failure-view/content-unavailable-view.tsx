import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors } from '@/resources/theme'

/** Stands for what couldn't be read, and will come by itself. The colour is that of the texts, by the ground. */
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
