import { useState } from 'react'
import { CredentialsForm } from '@/auth/components/credentials-form'
import { ForgotPasswordLink } from '@/auth/components/forgot-password-link'
import { useAuthError } from '@/components/sign-in/use-auth-error'
import { context } from '@/context'
import { useDisabledBackButton } from '@/hooks'
import { AuthErrors } from '@/models/auth/auth-state'
import { strings } from '@/resources/strings'

const refusals = { [AuthErrors.EmailSignUpAlreadyTaken]: strings['sign-up-error-email-already-taken'] }

const signUp = (credentials: { email: string; password: string }) => {
  context.auth.actions.reset()
  context.auth.actions.signUpByEmail(credentials)
}

/** Creates an account. If the account exists already and the password is correct, signs the user in. */
export const EmailSignUpScreen = () => {
  const [isTaken, setIsTaken] = useState(false)
  useDisabledBackButton()
  useAuthError((error) => setIsTaken(error === AuthErrors.EmailSignUpAlreadyTaken))

  return (
    <CredentialsForm
      submitTitle={strings['initial-screen-sign-up']}
      refusals={refusals}
      onSubmit={signUp}
      isNewPassword
    >
      {isTaken && <ForgotPasswordLink />}
    </CredentialsForm>
  )
}
