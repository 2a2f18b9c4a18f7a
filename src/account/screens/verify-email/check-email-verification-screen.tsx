import { StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { getFittingFontSize } from '@/components/text/fitting-text'
import { Text } from '@/components/text/text'
import { CurrentUserTotemPicture } from '@/components/totem-picture/current-user-totem-picture'
import { useEnabledBackButton } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { showAlert } from '@/platform/dialogs/alert'
import { openMailApp } from '@/platform/sharing/mail-app'
import { formatString, strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyBold, colors, deviceWidth, palette, scaleSize } from '@/resources/theme'

const BESIDE = 20

/** Adds an invisible space before the "@", so that a long e-mail address wraps there and not inside a word. */
const breakable = (email: string) => email.replace('@', '\u200b@')

const openEmail = () => openMailApp().catch(() => showAlert(strings.error, strings['try-again']))

/** Shows the e-mail address to which the confirmation mail was sent. */
export const CheckEmailVerificationScreen = () => {
  const { email } = useParams<'CheckEmailVerification'>()
  const navigation = useStackNavigation<'CheckEmailVerification'>()
  useEnabledBackButton(() => navigation.pop(2)) // closes two screens, as the back button in the header does
  const fontSize = getFittingFontSize(email, 28, deviceWidth - 2 * BESIDE)

  return (
    <View style={styles.screen}>
      <View style={styles.content}>
        <View aria-hidden>
          <CurrentUserTotemPicture size={scaleSize(170)} />
        </View>
        <Text role="heading" style={[styles.title, { fontSize, lineHeight: 1.2 * fontSize }]}>
          {formatString(strings['check-email-verification-title'], breakable(email))}
        </Text>
        <Text style={styles.subtitle}>{strings['check-email-verification-subtitle']}</Text>
      </View>
      <BaseButton title={strings['check-email-verification-button-title']} onPress={openEmail} style={styles.button} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, paddingBottom: bottomInset + 15, paddingHorizontal: BESIDE },
  content: { alignItems: 'center', flex: 1, gap: 16, justifyContent: 'center' },
  title: { alignSelf: 'stretch', fontFamily: brandFontFamilyBold, textAlign: 'center' },
  subtitle: { color: colors.secondaryText, fontSize: 17, lineHeight: 24, textAlign: 'center' },
  button: { backgroundColor: palette.electricViolet, borderRadius: 28, height: 56 },
})
