import { EMPTY, first, switchMap, takeUntil } from 'rxjs'
import { signedOut$ } from '@/models/auth/auth-news'
import { loginState } from '@/models/auth/login-state'
import type { PushNotificationData } from '@/platform/pushes/push-data'
import { DeviceTokenApi } from './device-token-api'
import { pushCredentials$ } from './push-credentials'

/** The device-token service wants to know what became of the pushes that it sends itself. */
export const StreamingPushLogger = {
  isStreamingPush: (data: PushNotificationData) => data.cpsBadge !== undefined,

  /** As soon as it is known who is signed in. Nothing of one user is told in the name of the next. */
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
