import { answerOf, number, or, tableOf, text } from '@/core/utilities/reading'
import { apiContext } from '../api-context'
import { get, getResponse, patch, post, put } from '../leaves'
import { path } from '../path'
import { type Identity, type IdentityChange, type NewIdentity, realTimeFrames, shard } from '../records'

/** Who signs in or up says so with an authorization of their own; nothing stands for a visitor. */
export const identity = (authorization = '') => ({
  ...getResponse<Identity, [query?: { identifier?: string }]>((query) => ({
    to: '/identity',
    query,
    headers: { ...apiContext.authHeaders, authorization },
  })),
  ...put<Identity, [body: NewIdentity]>((body) => ({
    to: '/identity',
    headers: { ...apiContext.patchHeaders, authorization },
    body,
  })),
  ...patch((body: IdentityChange) => ({
    to: '/identity',
    headers: { ...apiContext.patchHeaders, authorization },
    body,
  })),
  /** The token of the group chats, for the session that is running. */
  common: get(() => '/identity/common', answerOf({ jwt: text })),
})

export const streaming = (userId: string, authorization = apiContext.authHeaders.authorization) => ({
  identity: get(
    () => ({ to: path`/streaming/identity/${userId}`, headers: { ...apiContext.authHeaders, authorization } }),
    answerOf({ jwt: text }),
  ),
})

export const events = () => get((query?: { sync?: string }) => ({ to: '/events', query }), realTimeFrames)

export const shards = (userId: string) =>
  get((query?: { exclude?: number }) => ({ to: path`/shards/${userId}`, query }), shard)

export const objects = {
  token: (deviceId: string) => ({
    ...get(() => path`/objects/token/${deviceId}`, answerOf({ token: or(null, text) })),
    ...patch((body: { token: string | null }) => ({ to: path`/objects/token/${deviceId}`, body })),
  }),
}

export const reminders = (userId = '') => ({
  ...post((body: { type: 'new-user'; email: string }) => ({ to: path`/reminders/${userId}`, body })),
  password: post((body: { type: 'password'; email: string }) => ({ to: '/reminders/password', body })),
})

export const notifications = {
  cloudmessages: {
    badges: (userId: string) =>
      put((count: string) => ({ to: path`/notifications/cloudmessages/badges/${userId}`, body: count })),
  },
  addresses: (userId: string) => ({
    ...post((body: PushAddress) => ({ to: path`/notifications/addresses/${userId}`, body })),
    /** In the name of somebody who may have signed out since. */
    delete: post((body: PushAddress, authorization: string) => ({
      to: path`/notifications/addresses/${userId}/delete`,
      headers: { ...apiContext.patchHeaders, authorization },
      body,
    })),
  }),
  confirmation: (kind: string) =>
    patch((token: string) => ({ to: path`/notifications/confirmation/${kind}`, body: token })),
  subscriptions: (userId: string, channel: string) => ({
    ...get(() => path`/notifications/subscriptions/${userId}/${channel}`, answerOf({ subscriptions: tableOf(number) })),
    ...patch((body: Record<string, number>) => ({
      to: path`/notifications/subscriptions/${userId}/${channel}`,
      body,
    })),
  }),
}

type PushAddress = { address: string; channel: 'cloudmessages' }
