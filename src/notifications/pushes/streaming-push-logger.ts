import { EMPTY, first, switchMap, takeUntil } from 'rxjs'
import { signedOut$ } from '@/models/auth/auth-news'
import { loginState } from '@/models/auth/login-state'
import type { PushNotificationData } from '@/platform/pushes/push-data'
import { DeviceTokenApi } from './device-token-api'
import { pushCredentials$ } from './push-credentials'

/** Tells the device-token service which of its pushes were received and opened. */
export const StreamingPushLogger = {
  isStreamingPush: (data: PushNotificationData) => data.cpsBadge !== undefined,

  /** Sends the report as soon as the signed-in user is known. A sign-out cancels the report. */
  log: (type: 'received' | 'opened', data: PushNotificationData) => {
    loginState.isLoggedIn$
      .pipe(
        first((isLoggedIn) => isLoggedIn !== null),
        switchMap((isLoggedIn) => (isLoggedIn ? pushCredentials$ : EMPTY)),
        first(),
        takeUntil(signedOut$),
      )
      .subscribe({ next: (credentials) => DeviceTokenApi.sendLog(credentials, type, data), error: () => {} })
  },
}
