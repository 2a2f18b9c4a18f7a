import { first, takeUntil } from 'rxjs'
import { signedOut$ } from '@/models/auth/auth-news'
import type { PushNotificationData } from '@/platform/push-data'
import { DeviceTokenApi } from './device-token-api'
import { pushCredentials$ } from './push-credentials'

/** The device-token service wants to know what became of the pushes that it sends itself. */
export const StreamingPushLogger = {
  isStreamingPush: (data: PushNotificationData) => data.cpsBadge !== undefined,

  /** As soon as somebody is signed in; nothing of one user is told in the name of the next. */
  log: (type: 'received' | 'opened', data: PushNotificationData) => {
    pushCredentials$
      .pipe(first(), takeUntil(signedOut$))
      .subscribe({ next: (credentials) => DeviceTokenApi.sendLog(credentials, type, data), error: () => {} })
  },
}
