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

/**
 * Sends a request to the device-token service. If the streaming token has expired, repeats the request with a new
 * token.
 */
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
          // Also replaces the expired token in the model. Otherwise the server would refuse all later requests once.
          if (selectors.jwt === credentials.jwt) actions.getJWT()
        }),
      )
    }),
  )
}

/** Returns an observer that only logs errors, for requests whose response isn't needed. */
export const createErrorLogger = (message: DeviceTokenApiMessages) => ({
  error: (error: unknown) =>
    Logger.log({ service: LoggerServices.DeviceTokenApi, message, payload: { error: errorText(error) } }),
})

const { SendLogError, ResetBadgeError } = DeviceTokenApiMessages

/** Requests to the device-token service, one of the two servers that send pushes. */
export const DeviceTokenApi = {
  /** Registers the phone for pushes. The caller has to retry this request if it fails. */
  setDeviceToken$: (credentials: PushCredentials, address: string) =>
    call$(credentials, 'cps.addDevice', { platform: platformName(), type: 'default', address }),

  removeDeviceToken$: (credentials: PushCredentials, address: string) =>
    call$(credentials, 'cps.removeDevice', { address }),

  /** Reports that a push was received or opened. Pushes without a notification id need no report. */
  sendLog: (credentials: PushCredentials, type: 'received' | 'opened', notification: PushNotificationData) => {
    const notificationId = notification.data?.notificationId || notification.notificationId
    if (!notificationId) return
    const params = { notificationId, notification, platform: platformName(), type }
    call$(credentials, 'cps.log', params).subscribe(createErrorLogger(SendLogError))
  },

  resetBadgeCount: (credentials: PushCredentials) =>
    call$(credentials, 'badge.reset', {}).subscribe(createErrorLogger(ResetBadgeError)),
}
