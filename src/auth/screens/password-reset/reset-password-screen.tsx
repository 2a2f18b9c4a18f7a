import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useAuthError } from '@/components/sign-in/use-auth-error'
import { context } from '@/context'
import { AuthErrors } from '@/models/auth/auth-state'
import { useParams } from '@/navigation/use-params'
import { strings } from '@/resources/strings'
import { palette } from '@/resources/theme'
import { LinkExpired } from './link-expired'
import { SetNewPassword } from './set-new-password'

/** Lets the user set a new password, and then signs the user in. A link in an e-mail opens this screen. */
export const ResetPasswordScreen = () => {
  const { email, token } = useParams<'PasswordReset'>()
  const [isExpired, setIsExpired] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [failure, setFailure] = useState('')

  useEffect(() => context.auth.actions.resetError(), []) // removes the error of an earlier sign-in
  useAuthError((kind) => {
    setIsBusy(false)
    if (kind === AuthErrors.WrongToken) setIsExpired(true)
    else setFailure(strings['default-error-message'])
  })

  const setNewPassword = (password: string) => {
    setIsBusy(true)
    setFailure('')
    context.auth.actions.resetPassword({ token, email, password })
  }

  if (isExpired) return <LinkExpired />
  return (
    <View style={styles.screen}>
      <View style={[styles.screen, isBusy && styles.untouchable]}>
        <SetNewPassword failure={failure} isBusy={isBusy} setNewPassword={setNewPassword} />
      </View>
      {isBusy && <ActivityIndicator color={palette.orange} size="large" style={styles.spinner} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
  spinner: { alignSelf: 'center', pointerEvents: 'none', position: 'absolute', top: 200 },
})
