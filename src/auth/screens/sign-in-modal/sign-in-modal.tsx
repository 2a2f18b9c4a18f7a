import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { SheetScreen } from '@/components/sheet/sheet-screen'
import { SignInOptions } from '@/components/sign-in/sign-in-options'
import { useAuthError } from '@/components/sign-in/use-auth-error'
import { context } from '@/context'
import { AuthErrors } from '@/models/auth/auth-state'
import { Navigator } from '@/navigation/navigator'
import { AuthRoutes } from '@/navigation/routes'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { colors, palette } from '@/resources/theme'

const withoutAccount = [AuthErrors.AppleUnauthorized, AuthErrors.GoogleUnauthorized, AuthErrors.SnapchatUnauthorized]

const signInByEmail = () => Navigator.navigate(AuthRoutes.EmailSignIn)

/** The sheet in which the user chooses how to sign in, for example with Google. */
export const SignInModal = () => {
  const { signInByApple, signInByGoogle, signInBySnapchat, resetError } = context.auth.actions
  const { goBack } = useNavigation()
  const [isBusy, setIsBusy] = useState(false)

  useAuthError((error) => {
    setIsBusy(false)
    if (!withoutAccount.includes(error)) {
      if (error === AuthErrors.ProviderSessionFailed) showAlert(strings.error, strings['default-error-message'])
      return resetError()
    }
    const leave = () => {
      resetError()
      goBack()
    }
    showAlert(strings['sign-in-error'], strings['sign-in-error-description'], [
      { text: strings.ok, style: 'cancel', onPress: leave },
    ])
  })

  const busily = (signIn: () => void) => () => {
    setIsBusy(true)
    signIn()
  }

  return (
    <>
      <SheetScreen label={strings['initial-screen-sign-in']} isHeld={isBusy} color={colors.brandGround}>
        <SignInOptions
          onShapchat={busily(signInBySnapchat)}
          onApple={busily(signInByApple)}
          onGoogle={busily(signInByGoogle)}
          onEmail={signInByEmail}
        />
      </SheetScreen>
      <View style={styles.middle}>{isBusy && <ActivityIndicator size="large" color={palette.orange} />}</View>
    </>
  )
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
})
