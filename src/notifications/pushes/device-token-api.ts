import { catchError, switchMap, tap } from 'rxjs'
import { api } from '@/api/rest'
import { launchContext } from '@/context/launch-context'
import { errorText, statusOf } from '@/core/errors'
import { DeviceTokenApiMessages, Logger, LoggerServices } from '@/core/logger'
import { platformName } from '@/platform/device/platform-name'
import { randomUUID } from '@/platform/device/random-uuid'
import type { PushNotificationData } from '@/platform/pushes/push-data'
import type { PushCredentials } from './push-credentials'

const send$ = ({ userId, jwt }: PushCredentials, method: string, params: object) =>
  api.deviceTokens(jwt).post$({ id: `${userId}-${randomUUID()}`, jsonrpc: '2.0', method, params })

/** Sends a call. If the streaming token has expired, fetches a new one and sends the call once more. */
const call$ = (credentials: PushCredentials, method: string, params: object) => {
  const { userId, authorization = api.authHeaders.authorization } = credentials
  const { selectors, actions } = launchContext.streaming
  return send$(credentials, method, params).pipe(
    catchError((error) => {
      if (statusOf(error) !== 401) throw error
      const renewed$ = api.streaming(userId, authorization).identity.get$()
      return renewed$.pipe(
        switchMap(({ jwt }) => send$({ userId, jwt }, method, params)),
        tap(() => {
          if (selectors.jwt === credentials.jwt) actions.getJWT() // else each later call would be refused first
        }),
      )
    }),
  )
}

/** Nobody waits for an answer; a failure is logged. */
export const createErrorLogger = (message: DeviceTokenApiMessages) => ({
  error: (error: unknown) =>
    Logger.log({ service: LoggerServices.DeviceTokenApi, message, payload: { error: errorText(error) } }),
})

const { SendLogError, ResetBadgeError } = DeviceTokenApiMessages

/** The service that sends some of the pushes itself, beside the REST back end. */
export const DeviceTokenApi = {
  /** For the caller to repeat, as the removal. */
  setDeviceToken$: (credentials: PushCredentials, address: string) =>
    call$(credentials, 'cps.addDevice', { platform: platformName(), type: 'default', address }),

  removeDeviceToken$: (credentials: PushCredentials, address: string) =>
    call$(credentials, 'cps.removeDevice', { address }),

  /** Only what has a receipt id is confirmed. */
  sendLog: (credentials: PushCredentials, type: 'received' | 'opened', notification: PushNotificationData) => {
    const notificationId = notification.data?.notificationId || notification.notificationId
    if (!notificationId) return
    const params = { notificationId, notification, platform: platformName(), type }
    call$(credentials, 'cps.log', params).subscribe(createErrorLogger(SendLogError))
  },

  resetBadgeCount: (credentials: PushCredentials) =>
    call$(credentials, 'badge.reset', {}).subscribe(createErrorLogger(ResetBadgeError)),
}
