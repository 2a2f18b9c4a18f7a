import { race, timer } from 'rxjs'
import { api, getToken, type RestResponse } from '@/api/rest'
import type { Identity } from '@/api/rest/records'
import { clearBufferedStreams } from '@/core/buffered-stream'
import {
  clearStorageForNextUser,
  emptyWithoutHostsAndNotificationsRequest,
  getStoredText,
  initialLocalStorage,
  loadSecret,
  StorageKeys,
  storeAndCache,
  storeSecret,
} from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'
import { parseIfJson } from '@/core/utilities/parse-if-json'
import { isAccountBeingDeleted$, isEmailChanging$, signedInToExistingAccount$, signedOut$ } from './auth-news'
import type { AuthDeps } from './auth-reducers'
import { AuthMethods, type AuthState, signedOutState } from './auth-state'
import * as credentials from './credentials'
import { loginState } from './login-state'

/** An account made through a provider has the provider's scheme and token where others have an address. */
const addressIn = (email?: string) => (email && !/^(apple|google|snapchat):\/\//.test(email) ? email : '')

/** The session that an identity answer opens; nothing when the answer is incomplete. */
export const parseSession = (
  { response, xhr }: RestResponse<Identity>,
  authMethod: AuthMethods,
  token = getToken({ xhr }),
): AuthState | undefined =>
  response?.id && token
    ? { id: response.id, email: addressIn(response.email), roles: response.roles ?? [], token, authMethod }
    : undefined

/** E-mail addresses stay out of the plain store. */
export const storeToPersistence = ({ email, roles }: AuthState) =>
  storeSecret(StorageKeys.Auth, JSON.stringify({ email, roles }))

/** The session as it was stored, for a start without an answer from the back end. */
export const restoreSession = async (id: string, token: string): Promise<AuthState> => {
  const stored: unknown = parseIfJson((await loadSecret(StorageKeys.Auth)) ?? '')
  return { ...signedOutState, ...(isRecord(stored) && stored), id, token, authMethod: AuthMethods.SignInToken }
}

/** Whose data the phone holds. Versions that didn't say so have at least stored the profile. */
export const getStoredUserId = () => {
  const profile = initialLocalStorage[StorageKeys.CurrentUser]
  const { id } = isRecord(profile) && isRecord(profile.user) ? profile.user : {}
  return getStoredText(StorageKeys.Owner) ?? (typeof id === 'string' ? id : undefined)
}

/** The key store may have lost a session, and nobody has signed out. Only the same person finds what is left. */
const takeOver = (userId: string) => {
  const owner = getStoredUserId()
  if (owner && owner !== userId) {
    signedOut$.next({ userId: '', streamingJWT: '', hasSuccessor: true })
    clearBufferedStreams()
    void clearStorageForNextUser()
  }
  if (owner !== userId) storeAndCache(StorageKeys.Owner, userId)
}

/** From here on the person is the signed-in one, for requests and for all models. */
export const setSignedInUser = (deps: AuthDeps, label: string, session: AuthState) => {
  takeOver(session.id)
  isAccountBeingDeleted$.next(false)
  isEmailChanging$.next(false)
  api.setCredentials({ userId: session.id, token: session.token })
  deps.initialize(label, session)
}

/** A store that hangs keeps nobody out. */
const LONGEST_WRITE = 2000

/**
 * Lets the next start go on from here. New sessions wait for it before anything shows them: whoever closes the
 * application as soon as they see that they are signed in would be signed out otherwise.
 */
export const storeSession = ({ id, token }: AuthState) =>
  race(credentials.setCredentials(id, token), timer(LONGEST_WRITE))

export const openSession = (deps: AuthDeps, label: string, session: AuthState) => {
  storeToPersistence(session)
  setSignedInUser(deps, label, session)
}

/** Whoever signs in to an account of theirs is done with the quiz that a visitor began on this phone. */
export const openExistingAccount = (deps: AuthDeps, label: string, session: AuthState) => {
  deps.resetRegistrationStep()
  signedInToExistingAccount$.next()
  openSession(deps, label, session)
}

/**
 * Somebody who signs up may have an account already, and not only from long ago: the answer to the last attempt may have
 * got lost. It stands open with what was won in the quiz at hand, in case it has no totem.
 */
export const openAccountAfterSignUp = (deps: AuthDeps, label: string, session: AuthState) => {
  deps.resetRegistrationStep()
  openSession(deps, label, session)
  loginState.setLoggedIn(true)
}

/** Leaves nothing of the person behind. What the next one stores from now on stays. */
export const signOut = (deps: AuthDeps, label: string) => {
  const { id: userId } = deps.getState()
  const streamingJWT = deps.getStreamingJWT()
  deps.reset(label)
  loginState.setLoggedIn(false)
  signedOut$.next({ userId, streamingJWT })
  clearBufferedStreams()
  api.clearCredentials()
  void emptyWithoutHostsAndNotificationsRequest()
  void credentials.clearCredentials() // last: it stores what is still to go, in case the application ends right now
}
