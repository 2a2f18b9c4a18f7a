import { distinctUntilChanged, EMPTY, switchMap } from 'rxjs'
import { api } from '@/api/rest'
import { createService } from '@/core/create-service'
import { Session } from '@/core/session'
import { StorageKeys, store } from '@/core/storage'
import { pushes } from '@/platform/pushes/pushes'
import { DeviceTokenApi } from './device-token-api'
import { type PushCredentials, pushCredentials$ } from './push-credentials'

const reset = (credentials: PushCredentials) => {
  void pushes.clear()
  store(StorageKeys.StreamingBadgeCount, 0)
  store(StorageKeys.CommonBadgeCount, 0)
  DeviceTokenApi.resetBadgeCount(credentials)
  // If this request fails, the next one follows when the application comes to the foreground again.
  api.notifications.cloudmessages
    .badges(credentials.userId)
    .put$('0')
    .subscribe({ error: () => {} })
}

/**
 * Resets the number of unread pushes on the phone and on both servers. This happens after the sign-in, and when the
 * application comes to the foreground.
 */
export const PushNotificationsResetBadgeService = createService(() =>
  Session.active$
    .pipe(
      distinctUntilChanged(),
      switchMap((isActive) => (isActive ? pushCredentials$ : EMPTY)),
    )
    .subscribe(reset),
)
