import { type Observable, retryWhen } from 'rxjs'
import { retryUntilSuccess, stopRetriesWhenRefused } from '@/core/retries'
import { platformName } from '@/platform/device/platform-name'

/** Returns the push address of this phone, in the form that the REST server expects. */
export const getPushAddress = (token: string) =>
  ({ address: `${token}@${platformName()}`, channel: 'cloudmessages' }) as const

/** Repeats a request until the server accepts or refuses it. */
export const withRetriesUnlessRefused = <Answer>(request$: Observable<Answer>) =>
  request$.pipe(retryWhen(stopRetriesWhenRefused(retryUntilSuccess)))
