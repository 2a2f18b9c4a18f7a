import { firstValueFrom } from 'rxjs'
import { api } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { serverErrorTextOf, statusOf } from '@/core/errors'
import { StorageKeys, storeAndCache } from '@/core/storage'
import { strings } from '@/resources/strings'

/**
 * Requests a mail to confirm the e-mail address. Stores that the mail was sent, because the profile then reminds the
 * user of it.
 */
export const requestEmailConfirmation = async (userId: string, email: string) => {
  await firstValueFrom(api.reminders(userId).post$({ type: 'new-user', email }).pipe(withNetworkTimeout()))
  void storeAndCache(StorageKeys.ShouldCheckEmail, true)
}

/**
 * Returns the error message for a failed request. If the server didn't respond, the message asks the user to try again.
 */
export const getEmailConfirmationErrorText = (error: unknown) => {
  if (statusOf(error) === undefined) return strings['try-again']
  return serverErrorTextOf(error, 'desc') ?? serverErrorTextOf(error, 'message') ?? strings['error-message-email']
}
