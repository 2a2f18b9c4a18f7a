import { StyleSheet } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { strings } from '@/resources/strings'
import { bottomInset, colors } from '@/resources/theme'

/** Fades while the form shows an error. */
export const ResetButton = ({ hasError, onPress }: { hasError: boolean; onPress: () => void }) => (
  <BaseButton
    title={strings['reset-password']}
    disabled={hasError}
    style={[styles.button, hasError && styles.faded]}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  button: { alignSelf: 'center', borderRadius: 28, height: 56, marginBottom: bottomInset + 24, width: 260 },
  faded: { backgroundColor: colors.action, opacity: 0.2 },
})
