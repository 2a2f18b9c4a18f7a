import { catchError, EMPTY, filter, finalize, merge, type Observable, takeUntil, tap } from 'rxjs'
import { api } from '@/api/rest'
import { launchContext } from '@/context/launch-context'
import { statusOf } from '@/core/errors'
import { DeviceTokenApiMessages } from '@/core/logger'
import { loadSecret, removeSecret, storeSecret } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'
import { parseIfJson } from '@/core/utilities/parse-if-json'
import { createErrorLogger, DeviceTokenApi } from './device-token-api'
import { getPushAddress, retryUnlessRefused } from './push-address'
import { PushNotificationsHandler } from './push-notifications-handler'
import { replacePushToken } from './push-token'

/** All that it takes to do it later, when the session is gone from everywhere else. */
interface Removal {
  userId: string
  authorization: string
  /** Empty when the user had no streaming token yet. */
  jwt: string
  token: string
}

const isRemoval = (value: unknown): value is Removal =>
  isRecord(value) &&
  [value.userId, value.authorization, value.jwt, value.token].every((text) => typeof text === 'string')

const ENTRY = 'push-address-removals'
const open = new Set<Removal>()

const keep = () => void (open.size > 0 ? storeSecret(ENTRY, JSON.stringify([...open])) : removeSecret(ENTRY))

/** One of the two may refuse. */
const reported = <Answer>(removal$: Observable<Answer>) =>
  retryUnlessRefused(removal$).pipe(tap(createErrorLogger(DeviceTokenApiMessages.RemoveDeviceTokenError)))

/** The session was over already: the server goes on sending to the address, so this phone has to give it up itself. */
const orGiveUp = (token: string) => (error: unknown) => {
  const { value: current } = PushNotificationsHandler.token$
  return statusOf(error) === 401 && (!current || current === token) ? replacePushToken() : EMPTY
}

const begin = (removal: Removal) => {
  const { userId, authorization, jwt, token } = removal
  const isBack$ = launchContext.auth.selectors.userId$.pipe(filter((id) => id === userId))
  const end = () => {
    open.delete(removal)
    keep()
  }
  open.add(removal)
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
 * Takes this phone's address back from whoever has signed out: nobody else may read here what is meant for them. Goes on
 * until the servers know, also after a restart, or until the same person is back.
 */
export const PushAddressRemovals = {
  add: (removal: Removal) => {
    begin(removal)
    keep()
  },
  /** Goes on with what earlier starts have left. */
  resume: async () => {
    const stored: unknown = parseIfJson((await loadSecret(ENTRY)) ?? '')
    if (!Array.isArray(stored)) return
    stored.filter(isRemoval).forEach(begin)
    keep()
  },
}
