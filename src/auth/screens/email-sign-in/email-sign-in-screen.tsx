import { StyleSheet } from 'react-native'
import { CredentialsForm } from '@/auth/components/credentials-form'
import { TextLink } from '@/components/text/text-link'
import { context } from '@/core/context'
import { AuthErrors } from '@/models/auth/auth-state'
import { Navigator } from '@/navigation/navigator'
import { AuthRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { brandFontFamilyMedium, colors } from '@/resources/theme'

const refusals = { [AuthErrors.EmailSignInWrongCredentials]: strings['sign-in-error-incorrect-credentials'] }

const recoverPassword = () => Navigator.navigate(AuthRoutes.PasswordRecovery)

export const EmailSignInScreen = () => (
  <CredentialsForm
    submitTitle={strings['initial-screen-sign-in']}
    refusals={refusals}
    onSubmit={context.auth.actions.signInByEmail}
  >
    <TextLink style={styles.link} onPress={recoverPassword}>
      {strings['sign-in-forgot-password']}
    </TextLink>
  </CredentialsForm>
)

const styles = StyleSheet.create({
  link: {
    alignSelf: 'center',
    color: colors.onColor,
    fontFamily: brandFontFamilyMedium,
    fontSize: 16,
    paddingVertical: 8,
  },
})
