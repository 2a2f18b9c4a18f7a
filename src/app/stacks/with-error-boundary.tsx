import type { ParamListBase } from '@react-navigation/native'
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/button/button'
import { ErrorBoundary } from '@/components/error-boundary/error-boundary'
import { SpokenText } from '@/components/text/spoken-text'
import { reportException } from '@/navigation/report-exception'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { commonStrings } from '@/resources/strings/en/common'
import { brandFontFamilyBold, colors, topInset } from '@/resources/theme'

interface Layout {
  navigation: Pick<StackNavigationProp<ParamListBase>, 'canGoBack' | 'goBack'>
  options: StackNavigationOptions
  children: ReactNode
}

/** Shows an error with a retry button if a screen fails to render. For the `screenLayout` of a stack. */
export const withErrorBoundary = ({ navigation, options, children }: Layout) => (
  <ErrorBoundary
    onError={reportException}
    renderFailure={(retry) => (
      <View style={styles.area}>
        <SpokenText style={styles.text}>{commonStrings['something-went-wrong']}</SpokenText>
        <Button title={commonStrings['try-again-button']} onPress={retry} style={styles.button} />
        {options.headerShown === false && navigation.canGoBack() && (
          <View style={styles.back}>
            <HeaderBackButton onPress={navigation.goBack} />
          </View>
        )}
      </View>
    )}
  >
    {children}
  </ErrorBoundary>
)

const styles = StyleSheet.create({
  area: { alignItems: 'center', backgroundColor: colors.background, flex: 1, gap: 32, justifyContent: 'center' },
  text: { color: colors.text, fontFamily: brandFontFamilyBold, fontSize: 18, textAlign: 'center' },
  button: { width: 220 },
  back: { left: 16, position: 'absolute', top: topInset + 16 },
})
