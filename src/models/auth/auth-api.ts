import { type Observable, throwError } from 'rxjs'
import { api, RestError, type RestResponse } from '@/api/rest'
import { getSessionAuthorization } from '@/api/rest/api-context'
import type { Identity } from '@/api/rest/records'
import { OAuthSystems } from './auth-state'

const oauthSystems: Record<OAuthSystems, string> = {
  [OAuthSystems.Apple]: 'Apple',
  [OAuthSystems.Google]: 'Google',
  [OAuthSystems.Snapchat]: 'Snapchat',
}

export const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)))

const basicAuthorization = (email: string, password: string) =>
  `Basic ${toBase64(`${email.trim()}:${password.trim()}`)}`

/**
 * Whether the token has only characters that can be sent in quotes in an HTTP header. Tokens from links may have
 * others.
 */
const isSendable = (token: string) => /^[ !#-[\]-~]+$/.test(token)

export const authorizeByToken = (token: string): Observable<RestResponse<Identity>> =>
  isSendable(token)
    ? api.identity(getSessionAuthorization(token)).get$()
    : throwError(() => new RestError('The token is unusable', 401))

export const signInByEmail = (email: string, password: string) =>
  api.identity(basicAuthorization(email, password)).get$()

export const signUpByEmail = (email: string, password: string) =>
  api.identity(basicAuthorization(email, password)).put$({ email: email.trim(), password: password.trim() })

export const signInViaOauth2 = (system: OAuthSystems, token: string, identifier?: string) =>
  api.identity(`${oauthSystems[system]} token="${token}"`).get$(identifier ? { identifier } : undefined)

/** Creates an account for a user of Apple, Google or Snapchat. `identifier` is a text such as "apple://{token}". */
export const signUpByEmailV2 = (identifier: string) => api.identity().put$({ email: identifier.trim() })

/**
 * Changes an e-mail address or password. If `token` is set, changes the account of that token, else the signed-in
 * user's.
 */
export const apiPatchIdentity = (change: { email: string } | { password: string }, token?: string) =>
  api.identity(token ? getSessionAuthorization(token) : api.authHeaders.authorization).patch$(change)

export const authApi = {
  authorizeByToken,
  signInByEmail,
  signUpByEmail,
  signInViaOauth2,
  signUpByEmailV2,
  apiPatchIdentity,
}

export type AuthApi = typeof authApi
