import { type ReactNode, useRef, useState } from 'react'
import { StyleSheet, type TextInputInstance } from 'react-native'
import { Button } from '@/components/button/button'
import { useAuthError } from '@/components/sign-in/use-auth-error'
import { TextField } from '@/components/text-field/text-field'
import { isEmailValid, isPasswordValid } from '@/core/utilities/credentials-rules'
import type { AuthErrors } from '@/models/auth/auth-state'
import { strings } from '@/resources/strings'
import { bottomButtonHeight } from '@/resources/theme'
import { FormScreen } from './form-screen'
import { useValidatedField } from './use-validated-field'

interface CredentialsFormProps {
  submitTitle: string
  /** Set this if the user chooses a new password. The phone can then suggest a strong password. */
  isNewPassword?: boolean
  onSubmit: (credentials: { email: string; password: string }) => void
  /** The texts for specific errors. For all other errors, the form shows a general text. */
  refusals: Partial<Record<AuthErrors, string>>
  children?: ReactNode
}

/** A form to sign in or sign up with an e-mail address and a password. */
export const CredentialsForm = ({ submitTitle, isNewPassword, onSubmit, refusals, children }: CredentialsFormProps) => {
  const email = useValidatedField(isEmailValid, strings['error-message-email'])
  const password = useValidatedField(isPasswordValid, strings['error-message-password'])
  const passwordField = useRef<TextInputInstance>(null)
  const [isBusy, setIsBusy] = useState(false)

  useAuthError((error) => {
    email.setError(refusals[error] ?? strings['default-error-message'])
    setIsBusy(false)
  })

  const submit = () => {
    const areValid = [email.check(), password.check()].every(Boolean)
    if (!areValid || isBusy) return
    setIsBusy(true)
    onSubmit({ email: email.value, password: password.value })
  }

  return (
    <FormScreen
      isBusy={isBusy}
      button={
        <Button
          title={submitTitle}
          disabled={isBusy || !email.value || !password.value}
          style={styles.button}
          onPress={submit}
        />
      }
    >
      <TextField
        label={strings.email.toUpperCase()}
        value={email.value}
        error={email.error}
        onChangeText={email.onChangeText}
        onBlur={email.onBlur}
        readOnly={isBusy}
        inputMode="email"
        autoComplete="email"
        textContentType="emailAddress"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <TextField
        ref={passwordField}
        label={strings.password.toUpperCase()}
        value={password.text}
        error={password.error}
        onChangeText={password.onChangeText}
        onBlur={password.onBlur}
        readOnly={isBusy}
        secureTextEntry
        autoComplete={isNewPassword ? 'new-password' : 'current-password'}
        textContentType={isNewPassword ? 'newPassword' : 'password'}
        returnKeyType="go"
        submitBehavior="submit" // keeps the focus, so that the user can correct the password
        onSubmitEditing={submit}
      />
      {children}
    </FormScreen>
  )
}

const styles = StyleSheet.create({
  button: { borderRadius: 0, height: bottomButtonHeight },
})
