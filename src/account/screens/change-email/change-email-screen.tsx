import { CredentialScreen } from '@/account/components/credential-editor/credential-screen'
import { useCredentialEditor } from '@/account/components/credential-editor/use-credential-editor'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { isEmailValid } from '@/core/utilities/credentials-rules'
import { AuthErrors } from '@/models/auth/auth-state'
import { strings } from '@/resources/strings'

const errorOf = (email: string) => (isEmailValid(email) ? undefined : strings['change-email-invalid-error-message'])

const change = (email: string) => outcomeOf(context.auth.actions.changeEmail, { email })

const reasonOfFailure = () =>
  context.auth.selectors.error === AuthErrors.EmailIsAlreadyTaken
    ? strings['change-email-already-take-error-message']
    : strings['default-error-message']

export const ChangeEmailScreen = () => {
  const { email: stored } = context.auth.store.auth.state
  const field = useCredentialEditor({ stored, errorOf, change, reasonOfFailure })

  return (
    <CredentialScreen
      {...field}
      label={strings['recover-password-title']}
      inputMode="email"
      autoComplete="email"
      textContentType="emailAddress"
      placeholder={strings.email}
    />
  )
}
