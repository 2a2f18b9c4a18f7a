import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { FormScreen } from '@/auth/components/form-screen'
import { FormTitle } from '@/auth/components/form-title'
import { ResetPasswordButton } from '@/auth/components/reset-password-button'
import { useValidatedField } from '@/auth/components/use-validated-field'
import { getPasswordResetErrorText, requestPasswordResetLink } from '@/auth/flow/request-password-reset-link'
import { TextField } from '@/components/text-field/text-field'
import { isEmailValid } from '@/core/utilities/credentials-rules'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/**
 * Finds out whether a response belongs to the newest request. Before a request, call `const isNewest = begin()`. After
 * the response, check `isNewest()`.
 */
const useNewest = () => {
  const newest = useRef(0)

  useEffect(
    () => () => {
      newest.current = -1
    },
    [],
  )
  return () => {
    const mine = ++newest.current
    return () => newest.current === mine
  }
}

export const PasswordRecoveryScreen = () => {
  const navigation = useNavigation()
  const email = useValidatedField(isEmailValid, strings['error-message-email'])
  const begin = useNewest()

  const send = async () => {
    if (!email.check()) return
    const isNewest = begin()
    try {
      await requestPasswordResetLink(email.value)
      if (isNewest())
        showAlert(strings['reset-password-alert-text'], '', [{ text: strings.ok, onPress: navigation.goBack }])
    } catch (error) {
      if (isNewest()) email.setError(getPasswordResetErrorText(error) || strings['error-message-email'])
    }
  }

  // After a failed request, the button stays enabled if the address is valid, so that the user can retry.
  const isRefused = email.error !== '' && !isEmailValid(email.value)

  return (
    <FormScreen button={<ResetPasswordButton hasError={isRefused} onPress={send} />}>
      <FormTitle>{strings['recover-password-title']}</FormTitle>
      <TextField
        autoFocus
        label={strings.email}
        value={email.value}
        error={email.error}
        onChangeText={email.onChangeText}
        onBlur={email.onBlur}
        inputMode="email"
        autoComplete="email"
        textContentType="emailAddress"
        returnKeyType="send"
        submitBehavior="submit"
        onSubmitEditing={send}
      />
    </FormScreen>
  )
}
