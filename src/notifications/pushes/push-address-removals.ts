import { catchError, EMPTY, filter, finalize, merge, type Observable, takeUntil, tap } from 'rxjs'
import { api } from '@/api/rest'
import { launchContext } from '@/context/launch-context'
import { statusOf } from '@/core/errors'
import { DeviceTokenApiMessages } from '@/core/logger'
import { loadSecret, removeSecret, storeSecret } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'
import { parseIfJson } from '@/core/utilities/parse-if-json'
import { createErrorLogger, DeviceTokenApi } from './device-token-api'
import { getPushAddress, withRetriesUnlessRefused } from './push-address'
import { PushNotificationsHandler } from './push-notifications-handler'
import { replacePushToken } from './push-token'

/**
 * The data for removing a push address. It is stored, because the session's own data may be deleted before the request
 * is sent.
 */
interface Removal {
  userId: string
  authorization: string
  /** The streaming token, which the device-token service requires. Empty if it wasn't fetched before the sign-out. */
  jwt: string
  token: string
}

const isRemoval = (value: unknown): value is Removal =>
  isRecord(value) &&
  [value.userId, value.authorization, value.jwt, value.token].every((text) => typeof text === 'string')

const ENTRY = 'push-address-removals'
const pending = new Set<Removal>()

const storePending = () =>
  void (pending.size > 0 ? storeSecret(ENTRY, JSON.stringify([...pending])) : removeSecret(ENTRY))

/** Repeats the request until the server accepts or refuses it. Logs a refusal. */
const reported = <Answer>(removal$: Observable<Answer>) =>
  withRetriesUnlessRefused(removal$).pipe(tap(createErrorLogger(DeviceTokenApiMessages.RemoveDeviceTokenError)))

/** If the session has ended, the server refuses to remove the push address. A new push token then stops the pushes. */
const orGiveUp = (token: string) => (error: unknown) => {
  const { value: current } = PushNotificationsHandler.token$
  return statusOf(error) === 401 && (!current || current === token) ? replacePushToken() : EMPTY
}

const begin = (removal: Removal) => {
  const { userId, authorization, jwt, token } = removal
  const isBack$ = launchContext.auth.selectors.userId$.pipe(filter((id) => id === userId))
  const end = () => {
    pending.delete(removal)
    storePending()
  }
  pending.add(removal)
  merge(
    reported(api.notifications.addresses(userId).delete.post$(getPushAddress(token), authorization)).pipe(
      catchError(orGiveUp(token)),
    ),
    jwt ? reported(DeviceTokenApi.removeDeviceToken$(removal, token)).pipe(catchError(() => EMPTY)) : EMPTY,
  )
    .pipe(takeUntil(isBack$), finalize(end))
    .subscribe()
}

/**
 * Removes this phone's push address from a user who has signed out. Otherwise the next user could read the pushes.
 * Failed requests are retried, even after a restart.
 */
export const PushAddressRemovals = {
  add: (removal: Removal) => {
    begin(removal)
    storePending()
  },
  /** Continues the removals that weren't complete when the application closed. */
  resume: async () => {
    const stored: unknown = parseIfJson((await loadSecret(ENTRY)) ?? '')
    if (!Array.isArray(stored)) return
    stored.filter(isRemoval).forEach(begin)
    storePending()
  },
}
