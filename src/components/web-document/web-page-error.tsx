import { StyleSheet, View } from 'react-native'
import { FailureView } from '@/components/failure-view/failure-view'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'

/** Shown if a web page couldn't be loaded. */
export const WebPageError = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.area}>
    <FailureView text={strings['page-unreachable']} onRetry={onRetry} />
  </View>
)

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, backgroundColor: colors.background, justifyContent: 'center' },
})
