import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { reportException } from '@/navigation/report-exception'
import { commonStrings } from '@/resources/strings/en/common'
import { brandFontFamily, colors } from '@/resources/theme'
import { ErrorBoundary } from './error-boundary'

interface GuardedProps {
  /** What is drawn, where a view passes from one thing to the next. */
  subject?: string
  /** The room that it takes even if it can't be drawn. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A row, or another small part of a screen. If it can't be drawn, only it is missing, and a press tries again. */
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
