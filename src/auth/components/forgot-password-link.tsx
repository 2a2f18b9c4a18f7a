import { StyleSheet } from 'react-native'
import { TextLink } from '@/components/text/text-link'
import { Navigator } from '@/navigation/navigator'
import { AuthRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { brandFontFamilyMedium, colors } from '@/resources/theme'

const recoverPassword = () => Navigator.navigate(AuthRoutes.PasswordRecovery)

export const ForgotPasswordLink = () => (
  <TextLink style={styles.link} onPress={recoverPassword}>
    {strings['sign-in-forgot-password']}
  </TextLink>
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
