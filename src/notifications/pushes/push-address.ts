import { type Observable, retry, throwError } from 'rxjs'
import { statusOf } from '@/core/errors'
import { nextGoodMoment } from '@/core/tries'
import { platformName } from '@/platform/device/platform-name'

/** As the REST back end knows this phone. */
export const addressOf = (token: string) =>
  ({ address: `${token}@${platformName()}`, channel: 'cloudmessages' }) as const

const isRefused = (error: unknown) => (statusOf(error) ?? 500) < 500

/** Sends until the server has it, or doesn't want it. A request keeps the credentials with which it was made. */
export const untilArrived = <Answer>(request$: Observable<Answer>) =>
  request$.pipe(
    retry({ delay: (error, tries) => (isRefused(error) ? throwError(() => error) : nextGoodMoment(tries)) }),
  )
