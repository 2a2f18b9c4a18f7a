import { defer, lastValueFrom, retryWhen } from 'rxjs'
import { retryForHalfMinute } from '@/core/retries'
import { loginState } from '@/models/auth/login-state'
import { pushes } from '@/platform/pushes/pushes'
import { PushNotificationsHandler } from './push-notifications-handler'

let given: Promise<void> = Promise.resolve()

/** Registers the phone for pushes if a user is signed in. */
export const registerForPushes = async () => {
  await given
  if (loginState.isLoggedIn) await pushes.register()
}

/**
 * Replaces the phone's push token, and removes the visible notifications. Otherwise the next user could see pushes for
 * the previous user.
 */
export const replacePushToken = () => {
  PushNotificationsHandler.token$.next('')
  void pushes.clear()
  const leaving$ = defer(pushes.unregister).pipe(retryWhen(retryForHalfMinute))
  given = lastValueFrom(leaving$).catch(() => {}) // ignores errors, because some phones have no push service
  return registerForPushes()
}
