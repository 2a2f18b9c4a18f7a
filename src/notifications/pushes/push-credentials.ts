import { combineLatest, defer, filter } from 'rxjs'
import { launchContext } from '@/context/launch-context'

export interface PushCredentials {
  userId: string
  jwt: string
  /** The header with the session token of a user who has signed out. Undefined for the signed-in user. */
  authorization?: string
}

/** Those with which the device-token service is spoken to, from when both are known. */
export const pushCredentials$ = defer(() =>
  combineLatest({
    userId: launchContext.auth.selectors.userId$,
    jwt: launchContext.streaming.selectors.jwt$,
  }).pipe(filter(({ userId, jwt }: PushCredentials) => userId !== '' && jwt !== '')),
)
