import { firstValueFrom } from 'rxjs'
import { api } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { errorMessageOf, serverErrorTextOf } from '@/core/errors'

/** Requests an e-mail with a link to set a new password. */
export const requestPasswordResetLink = (email: string) =>
  firstValueFrom(api.reminders().password.post$({ type: 'password', email }).pipe(withNetworkTimeout()))

/** Returns the server's text for an error. Without such a text, returns the error's own message. */
export const getPasswordResetErrorText = (error: unknown) => serverErrorTextOf(error, 'desc') ?? errorMessageOf(error)
