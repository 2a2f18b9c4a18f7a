import { dictionaryOf, parseNumber, parseString, responseParser, withDefault } from '@/core/utilities/parsing'
import { apiContext } from '../api-context'
import {
  createGetEndpoint,
  createGetEndpointWithHeaders,
  createPatchEndpoint,
  createPostEndpoint,
  createPutEndpoint,
} from '../endpoints'
import { path } from '../path'
import {
  type CredentialsChange,
  type Identity,
  type NewAccountCredentials,
  parseEventSocketServer,
  parseServerEventFrames,
} from '../records'

/**
 * Requests for the sign-in and sign-up, and for a new e-mail address or password. `authorization` contains the
 * credentials. If the user signs up through a provider, such as Apple, `authorization` is empty.
 */
export const identity = (authorization = '') => ({
  ...createGetEndpointWithHeaders<Identity, [query?: { identifier?: string }]>((query) => ({
    to: '/identity',
    query,
    headers: { ...apiContext.authHeaders, authorization },
  })),
  ...createPutEndpoint<Identity, [body: NewAccountCredentials]>((body) => ({
    to: '/identity',
    headers: { ...apiContext.patchHeaders, authorization },
    body,
  })),
  ...createPatchEndpoint((body: CredentialsChange) => ({
    to: '/identity',
    headers: { ...apiContext.patchHeaders, authorization },
    body,
  })),
  /** Fetches the token for the group-chat service. The request uses the current session, not `authorization`. */
  common: createGetEndpoint(() => '/identity/common', responseParser({ jwt: parseString })),
})

export const streaming = (userId: string, authorization = apiContext.authHeaders.authorization) => ({
  identity: createGetEndpoint(
    () => ({ to: path`/streaming/identity/${userId}`, headers: { ...apiContext.authHeaders, authorization } }),
    responseParser({ jwt: parseString }),
  ),
})

export const events = () =>
  createGetEndpoint((query?: { sync?: string }) => ({ to: '/events', query }), parseServerEventFrames)

export const shards = (userId: string) =>
  createGetEndpoint((query?: { exclude?: number }) => ({ to: path`/shards/${userId}`, query }), parseEventSocketServer)

export const objects = {
  token: (deviceId: string) => ({
    ...createGetEndpoint(
      () => path`/objects/token/${deviceId}`,
      responseParser({ token: withDefault(null, parseString) }),
    ),
    ...createPatchEndpoint((body: { token: string | null }) => ({ to: path`/objects/token/${deviceId}`, body })),
  }),
}

export const reminders = (userId = '') => ({
  ...createPostEndpoint((body: { type: 'new-user'; email: string }) => ({ to: path`/reminders/${userId}`, body })),
  password: createPostEndpoint((body: { type: 'password'; email: string }) => ({ to: '/reminders/password', body })),
})

export const notifications = {
  cloudmessages: {
    badges: (userId: string) =>
      createPutEndpoint((count: string) => ({ to: path`/notifications/cloudmessages/badges/${userId}`, body: count })),
  },
  addresses: (userId: string) => ({
    ...createPostEndpoint((body: PushAddress) => ({ to: path`/notifications/addresses/${userId}`, body })),
    /** Removes the phone's push address. `authorization` is a parameter, because the user may already be signed out. */
    delete: createPostEndpoint((body: PushAddress, authorization: string) => ({
      to: path`/notifications/addresses/${userId}/delete`,
      headers: { ...apiContext.patchHeaders, authorization },
      body,
    })),
  }),
  confirmation: (kind: string) =>
    createPatchEndpoint((token: string) => ({ to: path`/notifications/confirmation/${kind}`, body: token })),
  subscriptions: (userId: string, channel: string) => ({
    ...createGetEndpoint(
      () => path`/notifications/subscriptions/${userId}/${channel}`,
      responseParser({ subscriptions: dictionaryOf(parseNumber) }),
    ),
    ...createPatchEndpoint((body: Record<string, number>) => ({
      to: path`/notifications/subscriptions/${userId}/${channel}`,
      body,
    })),
  }),
}

type PushAddress = { address: string; channel: 'cloudmessages' }
