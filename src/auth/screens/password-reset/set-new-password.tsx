import { useRef, useState } from 'react'
import type { TextInputInstance } from 'react-native'
import { FormScreen } from '@/auth/components/form-screen'
import { FormTitle } from '@/auth/components/form-title'
import { ResetPasswordButton } from '@/auth/components/reset-password-button'
import { TextField } from '@/components/text-field/text-field'
import { isPasswordValid } from '@/core/utilities/credentials-rules'
import { strings } from '@/resources/strings'

interface SetNewPasswordProps {
  /** The error message for the previous request. The button stays enabled, so that the user can retry. */
  failure: string
  isBusy: boolean
  setNewPassword: (password: string) => void
}

const hidden = {
  secureTextEntry: true,
  hasErrorRow: false,
  autoComplete: 'new-password',
  textContentType: 'newPassword',
} as const

export const SetNewPassword = ({ failure, isBusy, setNewPassword }: SetNewPasswordProps) => {
  const [typedPassword, setTypedPassword] = useState('')
  const [typedConfirmation, setTypedConfirmation] = useState('')
  const [error, setError] = useState('')
  const confirmationField = useRef<TextInputInstance>(null)

  const password = typedPassword.trim()

  const changePassword = (text: string) => {
    setTypedPassword(text)
    if (isPasswordValid(text.trim())) setError('')
  }
  const changeConfirmation = (text: string) => {
    setTypedConfirmation(text)
    if (isPasswordValid(password) && text.trim() === password) setError('')
  }
  const submit = () => {
    if (isBusy) return
    if (password !== typedConfirmation.trim()) return setError(strings['passwords-match'])
    if (!isPasswordValid(password)) return setError(strings['error-message-password'])
    setNewPassword(password)
  }

  return (
    <FormScreen refusal={error || failure} button={<ResetPasswordButton hasError={error !== ''} onPress={submit} />}>
      <FormTitle>{strings['set-new-password']}</FormTitle>
      <TextField
        {...hidden}
        autoFocus
        label={strings['new-password']}
        value={typedPassword}
        onChangeText={changePassword}
        readOnly={isBusy}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => confirmationField.current?.focus()}
      />
      <TextField
        {...hidden}
        ref={confirmationField}
        label={strings['confirm-new-password']}
        value={typedConfirmation}
        onChangeText={changeConfirmation}
        readOnly={isBusy}
        returnKeyType="go"
        submitBehavior="submit"
        onSubmitEditing={submit}
      />
    </FormScreen>
  )
}
