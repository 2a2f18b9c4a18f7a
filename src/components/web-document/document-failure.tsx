import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/button/button'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyMedium, colors } from '@/resources/theme'

/** Stands for a page that couldn't be fetched. */
export const DocumentFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View role="alert" style={styles.area}>
    <Text style={styles.text}>{strings['page-unreachable']}</Text>
    <Button title={strings['try-again-button']} onPress={onRetry} />
  </View>
)

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.background,
    gap: 24,
    justifyContent: 'center',
    padding: 32,
  },
  text: { fontFamily: brandFontFamilyMedium, fontSize: 18, lineHeight: 24, textAlign: 'center' },
})
