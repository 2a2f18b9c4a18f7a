import { CredentialsForm } from '@/auth/components/credentials-form'
import { ForgotPasswordLink } from '@/auth/components/forgot-password-link'
import { context } from '@/context'
import { AuthErrors } from '@/models/auth/auth-state'
import { strings } from '@/resources/strings'

const refusals = { [AuthErrors.EmailSignInWrongCredentials]: strings['sign-in-error-incorrect-credentials'] }

export const EmailSignInScreen = () => (
  <CredentialsForm
    submitTitle={strings['initial-screen-sign-in']}
    refusals={refusals}
    onSubmit={context.auth.actions.signInByEmail}
  >
    <ForgotPasswordLink />
  </CredentialsForm>
)
