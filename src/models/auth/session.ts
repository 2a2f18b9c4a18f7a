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

/**
 * Returns the e-mail address. Returns an empty text for accounts of Apple, Google or Snapchat, because their `email` is
 * a text such as "apple://{token}".
 */
const addressIn = (email?: string) => (email && !/^(apple|google|snapchat):\/\//.test(email) ? email : '')

/** The session in a response of the server. Undefined if the user's id or the token is missing. */
export const parseSession = (
  { response, xhr }: RestResponse<Identity>,
  authMethod: AuthMethods,
  token = getToken({ xhr }),
): AuthState | undefined =>
  response?.id && token
    ? { id: response.id, email: addressIn(response.email), roles: response.roles ?? [], token, authMethod }
    : undefined

/** Stores the e-mail address and roles as a secret, because the local storage isn't encrypted. */
export const storeToPersistence = ({ email, roles }: AuthState) =>
  storeSecret(StorageKeys.Auth, JSON.stringify({ email, roles }))

/** Loads the stored session. Used if the server can't check the session token at launch. */
export const restoreSession = async (id: string, token: string): Promise<AuthState> => {
  const stored: unknown = parseIfJson((await loadSecret(StorageKeys.Auth)) ?? '')
  return { ...signedOutState, ...(isRecord(stored) && stored), id, token, authMethod: AuthMethods.SignInToken }
}

/** The id of the user whose data is stored on this phone. Older versions stored this id only in the profile. */
export const getStoredUserId = () => {
  const profile = initialLocalStorage[StorageKeys.CurrentUser]
  const { id } = isRecord(profile) && isRecord(profile.user) ? profile.user : {}
  return getStoredText(StorageKeys.Owner) ?? (typeof id === 'string' ? id : undefined)
}

/** Removes the stored data of another user. Such data exists if the previous session was lost without a sign-out. */
const takeOver = (userId: string) => {
  const owner = getStoredUserId()
  if (owner && owner !== userId) {
    signedOut$.next({ userId: '', streamingJWT: '', hasSuccessor: true })
    clearBufferedStreams()
    void clearStorageForNextUser()
  }
  if (owner !== userId) storeAndCache(StorageKeys.Owner, userId)
}

/** Makes the session's user the signed-in user of the application. */
export const setSignedInUser = (deps: AuthDeps, label: string, session: AuthState) => {
  takeOver(session.id)
  isAccountBeingDeleted$.next(false)
  isEmailChanging$.next(false)
  api.setCredentials({ userId: session.id, token: session.token })
  deps.initialize(label, session)
}

/** In ms. After this time, the sign-in continues even if the phone hasn't stored the session yet. */
const LONGEST_WRITE = 2000

/**
 * Stores the session for the next launch. Wait for this before you show that the sign-in has succeeded, because the
 * user may then close the application.
 */
export const storeSession = ({ id, token }: AuthState) =>
  race(credentials.setCredentials(id, token), timer(LONGEST_WRITE))

export const openSession = (deps: AuthDeps, label: string, session: AuthState) => {
  storeToPersistence(session)
  setSignedInUser(deps, label, session)
}

/** Opens the session after a sign-in. Removes an unfinished registration and its quiz answers from this phone. */
export const openExistingAccount = (deps: AuthDeps, label: string, session: AuthState) => {
  deps.resetRegistrationStep()
  signedInToExistingAccount$.next()
  openSession(deps, label, session)
}

/**
 * Opens the session after a sign-up whose account already exists. Keeps the quiz result, because the account may not
 * have a totem yet.
 */
export const openAccountAfterSignUp = (deps: AuthDeps, label: string, session: AuthState) => {
  deps.resetRegistrationStep()
  openSession(deps, label, session)
  loginState.setLoggedIn(true)
}

/** Signs out, and removes the user's data from the phone. Data that is stored after this call is kept. */
export const signOut = (deps: AuthDeps, label: string) => {
  const { id: userId } = deps.getState()
  const streamingJWT = deps.getStreamingJWT()
  deps.reset(label)
  loginState.setLoggedIn(false)
  signedOut$.next({ userId, streamingJWT })
  clearBufferedStreams()
  api.clearCredentials()
  void emptyWithoutHostsAndNotificationsRequest()
  // This call has to be the last one: it adds secrets to the list of secrets to delete, and the line above clears this
  // list.
  void credentials.clearCredentials()
}
