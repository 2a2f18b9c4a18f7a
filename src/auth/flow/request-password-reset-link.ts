import { firstValueFrom } from 'rxjs'
import { api } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { errorMessageOf, serverErrorTextOf } from '@/core/errors'

/** Has a link for a new password sent to the address. */
export const requestPasswordResetLink = (email: string) =>
  firstValueFrom(api.reminders().password.post$({ type: 'password', email }).pipe(withNetworkTimeout()))

/** What the person is told when that didn't work; the back end's own words come first. */
export const getPasswordResetErrorText = (error: unknown) => serverErrorTextOf(error, 'desc') ?? errorMessageOf(error)
