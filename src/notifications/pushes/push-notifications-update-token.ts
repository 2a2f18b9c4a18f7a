import { combineLatest, filter, first, Subscription, switchMap } from 'rxjs'
import { api } from '@/api/rest'
import { createService } from '@/core/create-service'
import { DeviceTokenApiMessages } from '@/core/logger'
import { createErrorLogger, DeviceTokenApi } from './device-token-api'
import { getPushAddress, withRetriesUnlessRefused } from './push-address'
import { PushAddressRemovals } from './push-address-removals'
import { pushCredentials$ } from './push-credentials'
import { PushNotificationsHandler } from './push-notifications-handler'
import { registerForPushes } from './push-token'

/** Registers this phone for the pushes of the signed-in user. */
const service = createService(() => {
  void registerForPushes()
  const token$ = PushNotificationsHandler.token$.pipe(filter(Boolean))
  const running = new Subscription()
  running.add(
    token$
      .pipe(
        switchMap((token) =>
          withRetriesUnlessRefused(api.notifications.addresses(api.userId).post$(getPushAddress(token))),
        ),
      )
      .subscribe({ error: () => {} }), // ignores errors, because the application also works without pushes
  )
  const isTold$ = combineLatest([token$, pushCredentials$.pipe(first())]).pipe(
    switchMap(([token, credentials]) => withRetriesUnlessRefused(DeviceTokenApi.setDeviceToken$(credentials, token))),
  )
  running.add(isTold$.subscribe(createErrorLogger(DeviceTokenApiMessages.SetDeviceTokenError)))
  return running
})

export const PushNotificationsUpdateToken = Object.assign(service, {
  /** Removes this phone's push address from the user who signs out. Call this before the session token is deleted. */
  deleteFCMTokenForUser(userId: string, jwt: string) {
    const { value: token } = PushNotificationsHandler.token$
    const { authorization } = api.authHeaders
    if (token && userId) PushAddressRemovals.add({ userId, authorization, jwt, token })
  },
})
