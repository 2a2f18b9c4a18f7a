import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { palette, scaleSize } from '@/resources/theme'

/** Above the field: what the user may not write here, or how much. */
export const NoticeBand = ({ text }: { text: string }) => (
  <View role="note" style={styles.band}>
    <Text style={styles.text}>{text}</Text>
  </View>
)

const styles = StyleSheet.create({
  band: {
    backgroundColor: palette.lightPurple,
    paddingHorizontal: scaleSize(24),
    paddingVertical: scaleSize(14),
    width: '100%',
  },
  text: { fontSize: scaleSize(14), lineHeight: scaleSize(17), textAlign: 'center' },
})
