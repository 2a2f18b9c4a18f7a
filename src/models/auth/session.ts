import { api, getToken, type RestResponse } from '@/api/rest'
import type { Identity } from '@/api/rest/records'
import { emptyWithoutHostsAndNotificationsRequest, StorageKeys, storeSecret } from '@/core/storage'
import type { AuthDeps } from './auth-reducers'
import type { AuthMethods, AuthState } from './auth-state'
import * as credentials from './credentials'

/** An account made through a provider has the provider's scheme and token where others have an address. */
const addressIn = (email?: string) => (email && !/^(apple|google|snapchat):\/\//.test(email) ? email : '')

/** The session that an identity answer opens; nothing when the answer is incomplete. */
export const sessionIn = (
  { response, xhr }: RestResponse<Identity>,
  authMethod: AuthMethods,
  token = getToken({ xhr }),
): AuthState | undefined =>
  response?.id && token
    ? { id: response.id, email: addressIn(response.email), roles: response.roles ?? [], token, authMethod }
    : undefined

/** E-mail addresses stay out of the plain store. */
const storeToPersistence = ({ email, roles }: AuthState) =>
  storeSecret(StorageKeys.Auth, JSON.stringify({ email, roles }))

/** From here on the person is the signed-in one, for requests, for all models and for the next start. */
export const openSession = (deps: AuthDeps, label: string, session: AuthState) => {
  api.setCredentials({ userId: session.id, token: session.token })
  void credentials.setCredentials(session.id, session.token)
  void storeToPersistence(session)
  deps.initialize(label, session)
}

/** Whoever signs in to an account of theirs is done with the quiz that a visitor began on this phone. */
export const openExistingAccount = (deps: AuthDeps, label: string, session: AuthState) => {
  deps.resetRegistrationStep()
  openSession(deps, label, session)
}

export const forgetSession = () => {
  api.clearCredentials()
  void credentials.clearCredentials()
}

/** Leaves nothing of the person behind. What the next one stores from now on stays. */
export const clearLocalStorage = () => void emptyWithoutHostsAndNotificationsRequest()
