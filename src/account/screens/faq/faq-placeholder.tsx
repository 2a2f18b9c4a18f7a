import { StyleSheet, View } from 'react-native'
import { LateSpinner } from '@/components/loading-view/late-spinner'
import { DocumentFailure } from '@/components/web-document/document-failure'
import { colors } from '@/resources/theme'

interface FaqPlaceholderProps {
  hasFailed: boolean
  onRetry: () => void
}

/** Stands for a page of the help until it is there. */
export const FaqPlaceholder = ({ hasFailed, onRetry }: FaqPlaceholderProps) => (
  <View aria-busy={!hasFailed} style={styles.screen}>
    {hasFailed ? <DocumentFailure onRetry={onRetry} /> : <LateSpinner color={colors.placeholder} />}
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, justifyContent: 'center' },
})
