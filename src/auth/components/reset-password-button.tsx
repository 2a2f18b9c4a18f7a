import { StyleSheet } from 'react-native'
import { Button } from '@/components/button/button'
import { strings } from '@/resources/strings'
import { bottomInset } from '@/resources/theme'

/** Fades while the form shows what is wrong with an entry. */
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
