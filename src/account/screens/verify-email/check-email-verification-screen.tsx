import { StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { Text } from '@/components/text/text'
import { OwnTotem } from '@/components/totem-picture/own-totem'
import { useEnabledBackButton } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { showAlert } from '@/platform/dialogs/alert'
import { openMailApp } from '@/platform/sharing/mail-app'
import { formatString, strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'

const openEmail = () => openMailApp().catch(() => showAlert(strings.error, strings['try-again']))

/** Says where the mail went. */
export const CheckEmailVerificationScreen = () => {
  const { email } = useParams<'CheckEmailVerification'>()
  const navigation = useStackNavigation<'CheckEmailVerification'>()
  useEnabledBackButton(() => navigation.pop(2)) // as the header's arrow does

  return (
    <View style={styles.screen}>
      <View style={styles.content}>
        <View aria-hidden>
          <OwnTotem size={scaleSize(170)} />
        </View>
        <Text role="heading" style={styles.title}>
          {formatString(strings['check-email-verification-title'], email)}
        </Text>
        <Text style={styles.subtitle}>{strings['check-email-verification-subtitle']}</Text>
      </View>
      <BaseButton title={strings['check-email-verification-button-title']} onPress={openEmail} style={styles.button} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, paddingBottom: bottomInset + 15, paddingHorizontal: 20 },
  content: { alignItems: 'center', flex: 1, gap: 16, justifyContent: 'center' },
  title: { fontFamily: brandFontFamilyBold, fontSize: 28, lineHeight: 34, textAlign: 'center' },
  subtitle: { color: colors.secondaryText, fontSize: 17, lineHeight: 24, textAlign: 'center' },
  button: { backgroundColor: palette.electricViolet, borderRadius: 28, height: 56 },
})
