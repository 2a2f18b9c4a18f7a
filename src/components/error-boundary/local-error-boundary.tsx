import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { reportException } from '@/navigation/report-exception'
import { commonStrings } from '@/resources/strings/en/common'
import { brandFontFamily, colors } from '@/resources/theme'
import { ErrorBoundary } from './error-boundary'

interface GuardedProps {
  /** The id of the content. After an error, the children are rendered again when this id changes. */
  subject?: string
  /** The style of the retry button, for example its size. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/**
 * Wraps a small part of a screen, such as a row. If the part fails to render, a retry button replaces only this part.
 */
export const LocalErrorBoundary = ({ subject, style, children }: GuardedProps) => (
  <ErrorBoundary
    subject={subject}
    onError={reportException}
    renderFailure={(retry) => (
      <Pressable
        role="button"
        aria-label={commonStrings['try-again-button']}
        onPress={retry}
        style={[styles.failure, style]}
      >
        <Text style={styles.text}>{commonStrings['something-went-wrong']}</Text>
      </Pressable>
    )}
  >
    {children}
  </ErrorBoundary>
)

const styles = StyleSheet.create({
  failure: { alignItems: 'center', flexGrow: 1, justifyContent: 'center', minHeight: 44, padding: 8 },
  text: { color: colors.secondaryText, fontFamily: brandFontFamily, fontSize: 13, textAlign: 'center' },
})
