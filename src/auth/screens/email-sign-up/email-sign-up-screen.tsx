import { CredentialsForm } from '@/auth/components/credentials-form'
import { context } from '@/core/context'
import { useDisabledBackButton } from '@/hooks'
import { AuthErrors } from '@/models/auth/auth-state'
import { strings } from '@/resources/strings'

const refusals = { [AuthErrors.EmailSignUpAlreadyTaken]: strings['sign-up-error-email-already-taken'] }

const signUp = (credentials: { email: string; password: string }) => {
  context.auth.actions.reset()
  context.auth.actions.signUpByEmail(credentials)
}

export const EmailSignUpScreen = () => {
  useDisabledBackButton()

  return (
    <CredentialsForm
      submitTitle={strings['initial-screen-sign-up']}
      refusals={refusals}
      onSubmit={signUp}
      isNewPassword
    />
  )
}
