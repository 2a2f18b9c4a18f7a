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
  // The next return to the application makes up for one that fails.
  api.notifications.cloudmessages
    .badges(credentials.userId)
    .put$('0')
    .subscribe({ error: () => {} })
}

/** Whoever looks at the application has seen what is new: the badge goes, here and on both back ends. */
export const PushNotificationsResetBadgeService = createService(() =>
  Session.active$
    .pipe(
      distinctUntilChanged(),
      switchMap((isActive) => (isActive ? pushCredentials$ : EMPTY)),
    )
    .subscribe(reset),
)
