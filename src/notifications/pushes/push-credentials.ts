import { combineLatest, defer, filter } from 'rxjs'
import { launchContext } from '@/context/launch-context'

export interface PushCredentials {
  userId: string
  jwt: string
  /** The authorization header of a user who has signed out. Undefined for the signed-in user. */
  authorization?: string
}

/** Emits the credentials for the device-token service, as soon as the user's id and the streaming token are known. */
export const pushCredentials$ = defer(() =>
  combineLatest({
    userId: launchContext.auth.selectors.userId$,
    jwt: launchContext.streaming.selectors.jwt$,
  }).pipe(filter(({ userId, jwt }: PushCredentials) => userId !== '' && jwt !== '')),
)
