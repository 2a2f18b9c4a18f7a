import { StyleSheet, View } from 'react-native'
import { SpokenText } from '@/components/text/spoken-text'
import { palette, scaleSize } from '@/resources/theme'

/** A notice above the message field, for example about the limit on messages to strangers. */
export const ChatNotice = ({ text }: { text: string }) => (
  <View style={styles.band}>
    <SpokenText role="status" style={styles.text}>
      {text}
    </SpokenText>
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
