import { filter, first, type Observable, retry, Subscription, switchMap, takeUntil, throwError } from 'rxjs'
import { api } from '@/api/rest'
import { createService } from '@/core/create-service'
import { errorText, statusOf } from '@/core/errors'
import { DeviceTokenApiMessages, Logger, LoggerServices } from '@/core/logger'
import { nextChance } from '@/core/second-chances'
import { startContext } from '@/core/start-context'
import { platformName } from '@/platform/platform-name'
import { DeviceTokenApi } from './device-token-api'
import { pushCredentials$ } from './push-credentials'
import { PushNotificationsHandler } from './push-notifications-handler'

const addressOf = (token: string) => ({ address: `${token}@${platformName()}`, channel: 'cloudmessages' }) as const

const isRefused = (error: unknown) => (statusOf(error) ?? 500) < 500

/** Sends until the server has it, or doesn't want it. A request keeps the credentials with which it was made. */
const untilArrived = <Answer>(request$: Observable<Answer>) =>
  request$.pipe(retry({ delay: (error, tries) => (isRefused(error) ? throwError(() => error) : nextChance(tries)) }))

const logFailure = (error: unknown) =>
  Logger.log({
    service: LoggerServices.DeviceTokenApi,
    message: DeviceTokenApiMessages.RemoveDeviceTokenError,
    payload: { error: errorText(error) },
  })

/** Has the pushes of the signed-in user sent to this phone. */
const service = createService(() => {
  const token$ = PushNotificationsHandler.token$.pipe(filter(Boolean))
  const running = new Subscription()
  running.add(
    token$
      .pipe(switchMap((token) => untilArrived(api.notifications.addresses(api.userId).post$(addressOf(token)))))
      .subscribe({ error: () => {} }), // the user gets no pushes, and everything else goes on
  )
  running.add(
    token$.subscribe((token) =>
      running.add(
        pushCredentials$.pipe(first()).subscribe((credentials) => DeviceTokenApi.setDeviceToken(credentials, token)),
      ),
    ),
  )
  return running
})

export const PushNotificationsUpdateToken = Object.assign(service, {
  /**
   * Nobody else on this phone may read what is meant for whoever has signed out. To be called while requests still
   * carry that session.
   */
  deleteFCMTokenForUser(userId: string, jwt: string) {
    const { value: token } = PushNotificationsHandler.token$
    if (!token || !userId) return
    const isBack$ = startContext.auth.selectors.userId$.pipe(filter((id) => id === userId))
    const removals = [
      api.notifications.addresses(userId).delete.post$(addressOf(token)),
      ...(jwt ? [DeviceTokenApi.removeDeviceToken$({ userId, jwt }, token)] : []),
    ]
    for (const removal$ of removals) {
      untilArrived<unknown>(removal$).pipe(takeUntil(isBack$)).subscribe({ error: logFailure })
    }
  },
})
