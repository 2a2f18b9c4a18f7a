import { firstValueFrom } from 'rxjs'
import { api } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { serverErrorTextOf, statusOf } from '@/core/errors'
import { StorageKeys, storeAndCache } from '@/core/storage'
import { strings } from '@/resources/strings'

/** Has a mail with a confirmation link sent to the address, and remembers that there is one to look for. */
export const requestEmailConfirmation = async (userId: string, email: string) => {
  await firstValueFrom(api.reminders(userId).post$({ type: 'new-user', email }).pipe(withNetworkTimeout()))
  void storeAndCache(StorageKeys.ShouldCheckEmail, true)
}

/** Why no mail went out. Without an answer it isn't the address's fault. */
export const getEmailConfirmationErrorText = (error: unknown) => {
  if (statusOf(error) === undefined) return strings['try-again']
  return serverErrorTextOf(error, 'desc') ?? serverErrorTextOf(error, 'message') ?? strings['error-message-email']
}
