import { type Observable, retryWhen } from 'rxjs'
import { retryUntilSuccess, stopRetriesWhenRefused } from '@/core/retries'
import { platformName } from '@/platform/device/platform-name'

/** As the REST back end knows this phone. */
export const getPushAddress = (token: string) =>
  ({ address: `${token}@${platformName()}`, channel: 'cloudmessages' }) as const

/** Sends until the server has it, or doesn't want it. A request keeps the credentials with which it was made. */
export const retryUnlessRefused = <Answer>(request$: Observable<Answer>) =>
  request$.pipe(retryWhen(stopRetriesWhenRefused(retryUntilSuccess)))
