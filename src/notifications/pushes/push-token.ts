import { defer, lastValueFrom, retryWhen } from 'rxjs'
import { retryForHalfMinute } from '@/core/retries'
import { loginState } from '@/models/auth/login-state'
import { pushes } from '@/platform/pushes/pushes'
import { PushNotificationsHandler } from './push-notifications-handler'

let given: Promise<void> = Promise.resolve()

/** Has pushes sent to this phone, as long as somebody is signed in on it. */
export const registerForPushes = async () => {
  await given
  if (loginState.isLoggedIn) await pushes.register()
}

/**
 * For when a server can't be told that somebody is no longer here, because their session was ended elsewhere or got lost:
 * what it still sends them must reach nobody, and what has come already goes. Whoever is signed in meanwhile gets a token of
 * their own.
 */
export const replacePushToken = () => {
  PushNotificationsHandler.token$.next('')
  void pushes.clear()
  const leaving$ = defer(pushes.unregister).pipe(retryWhen(retryForHalfMinute))
  given = lastValueFrom(leaving$).catch(() => {}) // as where there is no push service at all
  return registerForPushes()
}
