import { StyleSheet } from 'react-native'
import { Button } from '@/components/button/button'
import { strings } from '@/resources/strings'
import { bottomInset } from '@/resources/theme'

/** The button of a form to reset the password. It is disabled while the form shows an error for an invalid entry. */
export const ResetPasswordButton = ({ hasError, onPress }: { hasError: boolean; onPress: () => void }) => (
  <Button
    title={strings['reset-password']}
    disabled={hasError}
    style={[styles.button, hasError && styles.faded]}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  button: { marginBottom: bottomInset + 24, marginHorizontal: 20 },
  faded: { opacity: 0.2 },
})
