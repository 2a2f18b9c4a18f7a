import { StyleSheet, View } from 'react-native'
import { DelayedSpinner } from '@/components/loading-view/delayed-spinner'
import { WebPageError } from '@/components/web-document/web-page-error'
import { colors } from '@/resources/theme'

interface FaqPlaceholderProps {
  hasFailed: boolean
  onRetry: () => void
}

/** Shown while a page of the FAQ is loading, and after loading has failed. */
export const FaqPlaceholder = ({ hasFailed, onRetry }: FaqPlaceholderProps) => (
  <View aria-busy={!hasFailed} style={styles.screen}>
    {hasFailed ? <WebPageError onRetry={onRetry} /> : <DelayedSpinner color={colors.placeholder} />}
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, justifyContent: 'center' },
})
