import { useState } from 'react'
import { CredentialScreen } from '@/account/components/credential-editor/credential-screen'
import { useCredentialEditor } from '@/account/components/credential-editor/use-credential-editor'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { hasEmoji, isPasswordValid } from '@/core/utilities/credentials-rules'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'

/** The placeholder of the password field until the user types. It looks like a hidden password. */
const DOTS = '••••••••'

const errorOf = (password: string) => {
  if (isPasswordValid(password)) return
  return strings[hasEmoji(password) ? 'error-message-password' : 'change-password-invalid-error-message']
}

const change = async (password: string) => {
  const outcome = await outcomeOf(context.auth.actions.changePassword, { password })
  if (outcome === 'done') context.auth.actions.setPasswordChanged(false)
  return outcome
}

const reasonOfFailure = () => strings['default-error-message']

export const ChangePasswordScreen = () => {
  const { onValueChange, ...field } = useCredentialEditor({ errorOf, change, reasonOfFailure })
  const [isUntouched, setIsUntouched] = useState(true)

  return (
    <CredentialScreen
      {...field}
      label={strings['new-password']}
      onValueChange={(text) => {
        setIsUntouched(false)
        onValueChange(text)
      }}
      secureTextEntry
      autoComplete="new-password"
      textContentType="newPassword"
      placeholder={isUntouched ? DOTS : strings.password}
      placeholderTextColor={isUntouched ? colors.text : colors.placeholder}
    />
  )
}
